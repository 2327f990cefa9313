/*
 * Decides how a RowValue is written and compared; String, being first, is the default.
 */
namespace Pexlor.BackEnd;

public enum DataType
{
    String,
    Number,
    Boolean,
}
