namespace Tervin.Quassel.Tools;

/// <summary>What is wrong with a rule by which stored values are brought together, or with one of the values.</summary>
enum UserDataErrorReason
{
    Unknown = 0,
    NoTypeRef = 1,
    TypeGetThrew = 2,
    TypeNotFound = 3,
    NotCombinator = 4,
    InstantiationFailed = 5,
    SerializeFailed = 6,
    ReadLocalFailed = 7,
    CombineThrew = 8,
    NullFinalValue = 9,
    UnsupportedSelectionRule = 10,
}
