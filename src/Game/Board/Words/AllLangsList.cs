using Tervin.Quassel.Tools;

namespace Velk.Board.Words;

/// <summary>The language catalogue file.</summary>
[JsonSerializable]
public sealed class AllLangsList
{
    public LangEntry[]? entries;
}
