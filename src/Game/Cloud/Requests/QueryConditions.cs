namespace Pexlor;

/// <summary>One condition of a query or a scan, with its value written out.</summary>
public sealed record QueryConditions(string fieldName, string fieldValue, DataType fieldDataType, ConditionExpression condition);
