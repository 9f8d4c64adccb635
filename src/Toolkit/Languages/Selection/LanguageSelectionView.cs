/*
 * Lays out a single card that shows either a grid of choices or a scrolling list, and works out
 * the card's height for each. The template builds both panels once; ShowChoices and ShowList then
 * switch between them, move the row button that toggles them and fit the card. ArrangeChoices must
 * run before ShowChoices, because it stores the row count from which the heights follow. The
 * caller binds the buttons and fills the list.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>A card with a few languages in two columns; all others stand in a list that opens in the same card.</summary>
public sealed class LanguageSelectionView : Component
{
    const float HeadHeight = 38;
    const float ChoiceStep = 52;
    const float ChoiceWidth = 145.5f;
    const float FootHeight = 92;
    const float OtherRowHeight = 54;
    const float Opening = 0.3f;

    /// <summary>The room above an open list, where the game's name stands.</summary>
    const float NameRoom = 205;

    const float FootMargin = 30;
    const float ListTop = 76;
    const float ListMargin = 12;
    const int MostRows = 12;

    public const float ItemHeight = 36;

    public static readonly Template<LanguageSelectionView> Template = new(nameof(LanguageSelectionView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.UtilityCard("", height: 300);
        ui = view.Card.Content;

        var well = ui.Well(PopupCard.InnerWidth, 0, 22).At(Corner.Top, 0, -HeadHeight);
        well.Transform.Pivot = new(0.5f, 1);
        view.Choices = well.Transform;
        view.PlayButton = ui.PrimaryButton("").At(Corner.Bottom, 0, FootHeight - 31);

        view.OtherLanguagesButton = ui.RowButton(Icons.Language);
        // The arrow is taken to be the row button's last child, which holds only while RowButton
        // adds it last.
        view._arrow = view.OtherLanguagesButton.Object.Children[^1].Transform;

        var list = ui.Well(PopupCard.InnerWidth, 0).At(Corner.Top, 0, -ListTop);
        list.Transform.Pivot = new(0.5f, 1);
        view._listWell = list.Object;
        view.OtherLanguages = ui.In(list).ScrollList(ItemHeight, spacing: 0);
        view._listWell.Active = false;
    });

    Transform _arrow = null!;
    SceneObject _listWell = null!;
    int _choiceRows;

    public PopupCard Card { get; private set; } = null!;

    public Transform Choices { get; private set; } = null!;

    public Button PlayButton { get; private set; } = null!;

    public Button OtherLanguagesButton { get; private set; } = null!;

    public ScrollList OtherLanguages { get; private set; } = null!;

    public bool IsListOpen => _listWell.Active;

    /// <summary>Before the first level the card lies at the foot of the loading screen, which stays bright.</summary>
    public void StandAtFoot()
    {
        Card.Dim.Object.Active = false;
        Card.StandAtFoot(FootMargin);
    }

    /// <summary>Writes everything in the present language.</summary>
    public void ShowTexts()
    {
        Card.Title.Label.SetLocalized("SelectLanguageText");
        PlayButton.Get<Caption>()!.Label.SetLocalized("PlayText");
        // The row is inactive when there are no other languages, so the search has to include
        // inactive objects.
        OtherLanguagesButton.Object.GetInChildren<Label>(includeInactive: true)!.SetLocalized("OtherLanguagesText");
    }

    public void ArrangeChoices(IReadOnlyList<LanguageSelectionItemView> items)
    {
        // Rounds up, so that an odd last card gets a row of its own: 5 cards give (5 + 1) / 2 = 3
        // rows and a well 10 + 52 * 3 = 166 high.
        _choiceRows = (items.Count + 1) / 2;
        Choices.SizeDelta = new(PopupCard.InnerWidth, 10 + ChoiceStep * _choiceRows);
        for (var i = 0; i < items.Count; i++)
        {
            // Even indexes go left and odd ones right, while i / 2 drops the remainder: card 3
            // lies in row 1, at x 72.75 and y -30 - 52 = -82.
            var position = new Vector2(i % 2 == 0 ? -ChoiceWidth / 2 : ChoiceWidth / 2, -30 - ChoiceStep * (i / 2));
            items[i].Transform.Pin(new(0.5f, 1), position, items[i].Transform.SizeDelta);
        }
    }

    public void ShowChoices(bool hasOthers, bool glides)
    {
        // Three rows end at 38 + 10 + 156 = 204. With the row for other languages the card becomes
        // 204 + 54 + 92 = 350 high, without it 204 + 14 + 92 = 310.
        var rowTop = HeadHeight + 10 + ChoiceStep * _choiceRows;
        ShowPanel(isList: false, hasOthers);
        OtherLanguagesButton.At(Corner.Top, 0, -rowTop - 27);
        _arrow.Angles = new(0, 0, -90);
        FitCard(rowTop + (hasOthers ? OtherRowHeight : 14) + FootHeight, glides);
    }

    public void ShowList(int count)
    {
        ShowPanel(isList: true, hasOthers: true);
        OtherLanguagesButton.At(Corner.Top, 0, -51);
        _arrow.Angles = new(0, 0, 90);
        // At most 12 rows count, and the rest must be scrolled to: 20 languages ask for 76 + 12 *
        // 36 + 24 = 532. A low screen caps this at its own height less 235, which keeps the name
        // above and the margin below free.
        var height = MathF.Min(Transform.Size.Y - NameRoom - FootMargin, ListTop + Math.Min(count, MostRows) * ItemHeight + 2 * ListMargin);
        _listWell.Transform.SizeDelta = new(PopupCard.InnerWidth, height - ListTop - ListMargin);
        FitCard(height, glides: true);
    }

    void ShowPanel(bool isList, bool hasOthers)
    {
        Choices.Object.Active = PlayButton.Object.Active = !isList;
        _listWell.Active = isList;
        OtherLanguagesButton.Object.Active = hasOthers;
    }

    void FitCard(float height, bool glides)
    {
        if (glides)
            Tweens.Number(Card.Height, height, Opening, value => Card.Height = value).TiedTo(Object);
        else
            Card.Height = height;
    }
}
