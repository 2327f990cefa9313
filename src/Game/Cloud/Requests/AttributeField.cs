namespace Pexlor;

/// <summary>One attribute of a key, an update or an insert, with its value written out.</summary>
public sealed record AttributeField(string fieldKey, string fieldValue, DataType fieldDataType);
