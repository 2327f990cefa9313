/*
 * Pairs a key's name with its type; a bare name becomes a String key.
 */
namespace Pexlor.BackEnd;

public sealed record KeyAttribute(string Name, DataType Type)
{
    public static implicit operator KeyAttribute(string name) => new(name, DataType.String);
}
