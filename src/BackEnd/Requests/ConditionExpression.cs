/*
 * Names the comparisons that RowCondition writes as signs and tests rows by.
 */
namespace Pexlor.BackEnd;

public enum ConditionExpression
{
    Equals,
    NotEquals,
    GreaterThen,
    GreaterThenOrEquals,
    LessThen,
    LessThenOrEquals,
}
