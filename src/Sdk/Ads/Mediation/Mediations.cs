namespace Tervin.Quassel.Monetization;

/// <summary>The networks by which revenue is recorded.</summary>
public enum Mediations
{
    Max,
    Admob,
}
