namespace Tervin.Quassel.Monetization;

/// <summary>One kind of ad as a network serves it.</summary>
public interface IAdComponent
{
    void Activate();

    void Deactivate();

    /// <summary>What the loaded ad brings in for a thousand views; 0 without one.</summary>
    double LoadedAdEcpm { get; }
}
