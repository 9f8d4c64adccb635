namespace Tervin.Trellan.Layouts;

/// <summary>The column at the right: offers, the club, what is collected.</summary>
public interface IRightDoubleEdgedButtonHolder : IDoubleEdgedButtonHolder;
