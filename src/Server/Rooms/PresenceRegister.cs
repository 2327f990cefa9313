namespace Pexlor.Server;

/// <summary>The way to the grains that know who is online.</summary>
internal static class PresenceRegister
{
    public static IPresenceGrain PresenceOf(this IGrainFactory grains, string userId) => grains.GetGrain<IPresenceGrain>(PresenceGrain.KeyOf(userId));

    /// <summary>Answers in the order of asking. What cannot be an id belongs to nobody.</summary>
    public static async Task<Presence[]> Look(this IGrainFactory grains, string[] ids)
    {
        var asked = ids.Where(RoomServer.IsUserId).Distinct().GroupBy(PresenceGrain.KeyOf).Select(group => (Register: grains.GetGrain<IPresenceGrain>(group.Key), Ids: group.ToArray()));
        var answers = await Task.WhenAll(asked.Select(async part => part.Ids.Zip(await part.Register.Look(part.Ids))));
        var known = answers.SelectMany(part => part).ToDictionary();
        return Array.ConvertAll(ids, id =>
        {
            var (isOnline, isInRoom) = known.GetValueOrDefault(id);
            return new Presence(id, isOnline, isInRoom);
        });
    }
}
