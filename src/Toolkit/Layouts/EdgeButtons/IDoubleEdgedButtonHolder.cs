namespace Tervin.Trellan.Layouts;

/// <summary>A column of at most four event buttons: one that leaves must be gone before the next asks.</summary>
public interface IDoubleEdgedButtonHolder
{
    void Open(IMenuEventButton button);

    void Close(IMenuEventButton button);
}
