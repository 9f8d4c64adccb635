namespace Tervin.Trellan.Layouts;

/// <summary>The names of layout items that popups of other features let stand above them.</summary>
public static class LayoutKeys
{
    public const string Board = "board";
    public const string WordList = "word_list";

    /// <summary>The coin counter.</summary>
    public const string Currency = "currency";
}
