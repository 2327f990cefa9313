using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>A ray-traced picture of the daily series. Its number is its place there and never changes.</summary>
internal abstract class DailyWorld(int number, string title) : WorldPainting($"daily_{number}", title)
{
    public override string File => PictureFiles.PathOf("Daily", $"{number}.jpg");

    /// <summary>Places all over the view for things of this radius, clear of those already taken, which they join.</summary>
    protected static List<Vector3> Room(World w, List<(Vector3 At, float Radius)> taken, int count, float radius, Func<Vector3, bool>? allowed = null)
    {
        var places = new List<Vector3>();
        for (var tries = 0; tries < count * 40 && places.Count < count; tries++)
        {
            var place = w.OnLand(Rand(-0.03f, 1.03f), Rand(-0.03f, 1.05f));
            if (allowed?.Invoke(place) != false && Claim(taken, place, radius))
            {
                places.Add(place);
            }
        }

        return places;
    }

    /// <summary>Takes the place for a thing of this radius, unless it would touch one already taken.</summary>
    protected static bool Claim(List<(Vector3 At, float Radius)> taken, Vector3 place, float radius)
    {
        var free = taken.TrueForAll(other => Hypot(other.At.X - place.X, other.At.Z - place.Z) > other.Radius + radius);
        if (free)
        {
            taken.Add((place, radius));
        }

        return free;
    }

    protected static void LilyPads(World w, IEnumerable<Vector3> places, float size, float flowering)
    {
        var (pad, lily) = (new Model(), Blooms.Rosette());
        var veined = Substances.Dyed with { Pattern = s => (Pigment)0xFFFFFF * (0.65f + 0.35f * Pow(Abs(Sin(s.U * 12 * Pi)), 0.4f)) };
        pad.Sheet(24, 1, veined, (u, v) => Around(u * 0.93f, v, 0.05f * v));
        foreach (var place in places)
        {
            w.Plant(pad, place with { Y = Rand(0.01f, 0.04f) }, size, Pick<Pigment>([0x4E9F2E, 0x7FB834, 0x3F8F48, 0xA8C23A]), 1);
            if (Chance(flowering))
            {
                w.Plant(lily, place with { Y = 0.06f }, size * 1.6f, Pick<Pigment>([0xFF78B0, 0xFFF4F0, 0xFFA8C8, 0xFFD848]));
            }
        }
    }
}
