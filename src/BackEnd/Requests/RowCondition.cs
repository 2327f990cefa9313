namespace Pexlor.BackEnd;

/// <summary>A comparison of an attribute with a value. An absent attribute, or one of another type, is only ever "not equal".</summary>
public sealed record RowCondition(string Name, RowValue Value, ConditionExpression Is = ConditionExpression.Equals)
{
    /// <summary>The comparison's sign, which both stores write alike.</summary>
    public string Sign => Is switch
    {
        ConditionExpression.NotEquals => "<>",
        ConditionExpression.GreaterThen => ">",
        ConditionExpression.GreaterThenOrEquals => ">=",
        ConditionExpression.LessThen => "<",
        ConditionExpression.LessThenOrEquals => "<=",
        _ => "=",
    };

    public bool HoldsFor(Row row)
    {
        if (!row.TryGetValue(Name, out var found) || found.Type != Value.Type)
        {
            return Is == ConditionExpression.NotEquals;
        }

        var order = found.Type == DataType.String ? string.CompareOrdinal(found.Text, Value.Text) : found.Number.CompareTo(Value.Number);
        return Sign.Contains(order switch { < 0 => '<', > 0 => '>', _ => '=' });
    }
}
