namespace Tervin.Trellan.Layouts;

/// <summary>The column at the left: races, missions, trails, weekly events.</summary>
public interface ILeftDoubleEdgedButtonHolder : IDoubleEdgedButtonHolder;
