namespace Tervin.Quassel.Tools;

/// <summary>What a stored key holds.</summary>
public enum DataType
{
    String = 0,
    Int = 1,
    Float = 2,
}
