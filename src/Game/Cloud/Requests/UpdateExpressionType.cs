namespace Pexlor;

public enum UpdateExpressionType
{
    SET,
    ADD,
}
