namespace Tervin.Quassel.Core;

/// <summary>A card above every scene that goes in its own way.</summary>
public interface IOverlayCard
{
    /// <summary>Goes, and ends with its object destroyed.</summary>
    void Leave();
}
