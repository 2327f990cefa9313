namespace Pexlor;

/// <summary>The rooms of matches, as chests and their counters name them.</summary>
public enum RoomName
{
    Beginner,
    Trainee,
    Scholar,
    Professional,
    Expert,
    Master,
    GrandMaster,
    Champion,
    SuperStar,
}
