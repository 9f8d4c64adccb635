namespace Tervin.Quassel.Native;

/// <summary>Covers nothing.</summary>
sealed class BottomAreaBlockerPlaceholder : BaseBottomAreaBlocker
{
    public override void Create(int height)
    {
    }

    public override void Destroy()
    {
    }

    public override void Show()
    {
    }

    public override void Hide()
    {
    }
}
