/*
 * Shows the bank's state in a popup card whose parts come from WordBankTemplate. The controller
 * calls Arrange to choose and stack the parts, SetProgress for the bar and its count, and SetWords
 * for the list. Arrange works downwards from the top of the card, adding up fixed heights, and
 * ends by setting the card's own height.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Scrolling;
using Tervin.Trellan.Texts;

namespace Velk.Boosters.WordBank;

/// <summary>The bank: how full it is, the bonus words of this level, and its gift.</summary>
public sealed class WordBankView : Component
{
    const int WordsInRow = 3;
    const float RowHeight = 28;
    const float ColumnWidth = 88;

    /// <summary>
    /// Distances in Arrange are measured down from the top of the card; those named Foot lead from
    /// a part's start or middle to what comes below.
    /// </summary>
    const float FirstLine = 166.5f;
    const float LineHeight = 23;
    const float TextFoot = 20;
    const float WellHeight = 134;
    const float Gap = 16;
    const float BarFoot = 62;
    const float ButtonsFoot = 81;

    internal PopupCard Card { get; set; } = null!;

    /// <summary>Takes the place of the words while there are none, as always in the menu.</summary>
    internal Label Motto { get; set; } = null!;

    internal Label Description { get; set; } = null!;

    internal Shape Well { get; set; } = null!;

    internal Label WordsTitle { get; set; } = null!;

    internal DynamicScroll Words { get; set; } = null!;

    internal Transform Filling { get; set; } = null!;

    internal ProgressBarView ProgressBar { get; set; } = null!;

    internal Label ProgressText { get; set; } = null!;

    internal Transform Gift { get; set; } = null!;

    internal Button CollectButton { get; set; } = null!;

    internal Button DoubleRewardsButton { get; set; } = null!;

    internal Transform Buttons { get; set; } = null!;

    /// <summary>
    /// Seven words make rows of three, three and one; no words make no rows.
    /// </summary>
    public void SetWords(IReadOnlyList<string> words) => Words.SetItems([.. words.Chunk(WordsInRow).Select(row =>
        new DynamicScrollItem(() => CreateRow(row), static line => line.Object.Destroy(), RowHeight))]);

    public void SetProgress(int progress, int target)
    {
        // Without the cast the division would be of whole numbers, and the bar would stay empty
        // until the bank is full.
        ProgressBar.Value = Math.Clamp(progress / (float)target, 0, 1);
        // Words beyond the target aren't shown: 27 of 25 reads 25/25.
        ProgressText.SetTextRtl($"{Math.Min(progress, target)}/{target}");
    }

    /// <summary>The card is as high as what it shows.</summary>
    public void Arrange(bool hasWords, bool isReady)
    {
        Motto.Object.Active = !hasWords;
        Well.Object.Active = hasWords;
        Filling.Object.Active = !isReady;
        Buttons.Object.Active = isReady;

        var line = FirstLine;
        if (!hasWords)
        {
            Place(Motto.Transform, line);
            line += LineHeight;
        }
        // Without words the motto takes 166.5 and this moves to 189.5; with words it stands at
        // 166.5 itself.
        Place(Description.Transform, line);
        var top = line + TextFoot;
        if (hasWords)
        {
            Place(Well.Transform, top + WellHeight / 2);
            top += WellHeight + Gap;
        }
        Place(isReady ? Buttons : Filling, top + (isReady ? 30 : 23));
        // With words and a bank still filling: top is 186.5, then 336.5 below the well, and the
        // card is 398.5 high. With a full bank it is 417.5.
        Card.Height = top + (isReady ? ButtonsFoot : BarFoot);
    }

    static void Place(Transform part, float fromTop)
    {
        // Anchored to the top edge, parts keep their distance from it when the card's height
        // changes afterwards.
        part.AnchorMin = part.AnchorMax = new Vector2(0.5f, 1);
        part.AnchoredPosition = new Vector2(0, -fromTop);
    }

    Transform CreateRow(string[] words)
    {
        var row = new Ui(Words.Object).Inside("Row");
        row.Parent.Transform.SizeDelta = new Vector2(WordsInRow * ColumnWidth, RowHeight);
        // Columns lie at -88, 0 and 88, so a short last row fills from the first column. This
        // holds for three words in a row; another WordsInRow needs another offset.
        for (var i = 0; i < words.Length; i++)
            row.Text("", Lettering.Label with { Tracking = 0.8f }).At((i - 1) * ColumnWidth, 0).SetTextRtl(words[i]);
        return row.Parent.Transform;
    }
}
