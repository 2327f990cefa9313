namespace Pexlor.Rooms;

/// <summary>How somebody introduces themselves at the door of a room.</summary>
public sealed record Guest(string NickName, IReadOnlyDictionary<string, object> Properties);
