namespace Tervin.Quassel.Monetization;

/// <summary>How two conditions combine.</summary>
public enum LogicalExpression
{
    AND,
    OR,
}
