using System;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Velk.Modes.Daily;

/// <summary>A finished saying with its quotation mark and its voice, set letter by letter.</summary>
public sealed class QuoteView : Component
{
    public Group RootGroup { get; set; } = null!;

    public Group QuotationMarkGroup { get; set; } = null!;

    public Group AuthorGroup { get; set; } = null!;

    public Button Button { get; set; } = null!;

    public Label QuoteText { get; set; } = null!;

    /// <summary>Sets both texts and gives them their places.</summary>
    public Action<QuoteRecord> Show { get; set; } = null!;
}
