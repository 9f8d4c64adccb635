namespace Tervin.Trellan.Layouts;

/// <summary>A column of at most four event buttons. A fifth comes when a place is free.</summary>
public interface IDoubleEdgedButtonHolder
{
    void Open(IMenuEventButton button);

    void Close(IMenuEventButton button);
}
