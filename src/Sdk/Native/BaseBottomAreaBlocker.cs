namespace Tervin.Quassel.Native;

/// <summary>Covers the lower edge of the screen, so that nobody touches an ad by accident.</summary>
abstract class BaseBottomAreaBlocker
{
    /// <summary>Covers so many pixels.</summary>
    public abstract void Create(int height);

    public abstract void Destroy();

    public abstract void Show();

    public abstract void Hide();
}
