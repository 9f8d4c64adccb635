namespace Tervin.Quassel.Tools;

enum JsonKind : byte
{
    Absent,
    False,
    True,
    Integer,

    /// <summary>A whole number that only an unsigned 64-bit integer can hold.</summary>
    Unsigned,
    Float,
    Text,
    Array,
    Object,
}
