namespace Pexlor;

/// <summary>Tells among the rooms who sits opposite: the computer, or with a server people, while some are there.</summary>
public sealed class OpponentsNote : Component
{
    protected override void Enable() => Node.Get<Text>()!.Id = RoomServerLink.Instance.Server is null ? "txt_opponentsAreComputers" : "txt_computerStepsIn";
}
