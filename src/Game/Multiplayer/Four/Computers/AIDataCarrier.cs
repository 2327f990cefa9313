namespace Pexlor;

/// <summary>A computer player in the list that <see cref="MySerializer"/> packs.</summary>
/// <param name="properties">Whole numbers and texts.</param>
public sealed record AIDataCarrier(int _score, byte position_inRoom, IReadOnlyDictionary<string, object> properties, string nikName, string userUID, string avtarID);
