namespace Tervin.Trellan.Layouts;

/// <summary>A column of at most four event buttons: one that leaves must be gone before the next asks.</summary>
public interface IDoubleEdgedButtonHolder
{
    void Open(IMenuEventButton button);

    void Close(IMenuEventButton button);
}

/// <summary>The column at the left: races, missions, trails, weekly events.</summary>
public interface ILeftDoubleEdgedButtonHolder : IDoubleEdgedButtonHolder;

/// <summary>The column at the right: offers, the club, what is collected.</summary>
public interface IRightDoubleEdgedButtonHolder : IDoubleEdgedButtonHolder;
