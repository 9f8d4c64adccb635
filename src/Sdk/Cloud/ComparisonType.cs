namespace Tervin.Quassel.Tools;

/// <summary>Which of two computers' values of one stored key counts.</summary>
public enum ComparisonType
{
    Higher = 0,
    Lower = 1,

    /// <summary>That of the computer whose data were chosen as a whole.</summary>
    Latest = 2,

    /// <summary>The one that was there first: of two dates the earlier.</summary>
    First = 3,

    /// <summary>An <see cref="IDataCombinator"/> makes one of both.</summary>
    Custom = 4,
}
