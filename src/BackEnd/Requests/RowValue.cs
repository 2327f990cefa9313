using System.Globalization;

namespace Pexlor.BackEnd;

/// <summary>One attribute's value: a text, a number or a flag.</summary>
public readonly record struct RowValue
{
    private readonly string? text;

    private RowValue(DataType type, string? text, decimal number) => (Type, this.text, Number) = (type, text, number);

    public DataType Type { get; }

    /// <summary>The number; 1 or 0 for a flag, and 0 for a text.</summary>
    public decimal Number { get; }

    /// <summary>The value written out, whatever its type.</summary>
    public string Text => Type switch
    {
        DataType.Number => text ?? Number.ToString("0.############################", CultureInfo.InvariantCulture),
        DataType.Boolean => Flag.ToString(),
        _ => text ?? "",
    };

    /// <summary>True for a set flag and for the number 1, since writers differ.</summary>
    public bool Flag => Number == 1;

    public static implicit operator RowValue(string? text) => new(DataType.String, text ?? "", 0);

    public static implicit operator RowValue(decimal number) => new(DataType.Number, null, number);

    public static implicit operator RowValue(long number) => (decimal)number;

    public static implicit operator RowValue(int number) => (decimal)number;

    public static implicit operator RowValue(bool flag) => new(DataType.Boolean, null, flag ? 1 : 0);

    /// <summary>Reads a value that was written out; refuses a number or a flag that is none.</summary>
    public static RowValue Parse(string? text, DataType type) => type switch
    {
        DataType.String => text,
        DataType.Boolean when bool.TryParse(text, out var flag) => flag,
        not DataType.Boolean when decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) => number,
        _ => throw BackEndException.Refusal($"\"{text}\" is no value of type {type}."),
    };

    /// <summary>
    /// A number that a service has sent. It knows larger and finer ones than we do, and any player can write one into a row that others read;
    /// so it counts as the nearest that we know. Written out it stays what it was, for it may be the key of that row.
    /// </summary>
    internal static RowValue ParseReceived(string? number)
    {
        RowValue nearest = decimal.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var found) ? found
            : number?.StartsWith('-') == true ? decimal.MinValue : decimal.MaxValue;
        return nearest.Text == number ? nearest : new(DataType.Number, number, nearest.Number);
    }

    public override string ToString() => Text;
}
