namespace Pexlor.Rooms;

/// <summary>The byte that stands before a value on the line.</summary>
internal enum ValueKind : byte
{
    Bool = 1,
    Byte,
    Int,
    Float,
    Double,
    Text,
    Bytes,
}
