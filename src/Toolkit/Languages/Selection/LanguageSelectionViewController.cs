/*
 * Runs the language screen from the command that opens it until it closes. Build notes the
 * language at the start, binds the buttons and picks a short list of likely languages. ShowMain
 * and ToggleList then switch between the cards and the list of the rest, while Choose hands a new
 * choice to the language service at once. On leaving, the language at the start decides between a
 * plain close and a reload of the menu. The cards in _mainItems are on loan from the pool and go
 * back before new ones are shown and when the popup has closed.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.General.LanguageSelection;

using Scene = Tervin.Trellan.General.Scene;

/// <summary>Lets the player choose a language. Each tap speaks it at once.</summary>
public sealed class LanguageSelectionViewController : BasePopupController<LanguageSelectionView>, IInitializable
{
    const int MAIN_LANGUAGES_LIMIT = 5;

    /// <summary>So many have room side by side; nobody should have to look for the last ones.</summary>
    const int WholeCatalogueLimit = 6;

    [Resolve] readonly ILanguageService _languageService = null!;
    [Resolve] readonly FirstLaunchTracker _firstLaunch = null!;
    [Resolve] readonly LanguageEnvironment _environment = null!;
    [Resolve] readonly ObjectPool<LanguageSelectionItemView> _itemPool = null!;
    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    readonly List<LanguageSelectionItemView> _mainItems = [];
    List<LanguageCatalogEntry> _mainEntries = [];
    List<LanguageCatalogEntry> _otherEntries = [];
    /// <summary>
    /// The language last picked from the list. It stands as an additional card behind the main ones
    /// and is left out of the list; picking another sends it back there.
    /// </summary>
    LanguageCatalogEntry? _promotedEntry;
    /// <summary>
    /// The language marked on the screen. It differs from the service's own when the catalogue
    /// lacks that one, since English is then marked instead.
    /// </summary>
    Language _currentLanguage;
    Language _languageBefore;
    LanguageSelectionMode _currentMode;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "language_selection";

    /// <summary>Before the first level there is nothing to go back to.</summary>
    protected override bool DismissibleByBackInput => _currentMode == LanguageSelectionMode.FromSettings || view.IsListOpen;

    public void Initialize()
    {
        this.FollowEvent<LanguageSelectionOpenCommand>(OnOpenCommand);
        this.FollowEvent<LanguageChangedEvent>(ShowTexts);
    }

    public override void Dismiss()
    {
        // Mirrors Initialize: an event followed there and not dropped here would still reach this
        // controller after its dismissal.
        this.UnfollowEvent<LanguageSelectionOpenCommand>(OnOpenCommand);
        this.UnfollowEvent<LanguageChangedEvent>(ShowTexts);
        base.Dismiss();
    }

    protected override void Build()
    {
        // Must be read before a tap can change the language, because Leave compares against it.
        _languageBefore = _languageService.Current;
        _clicks.Bind(view.PlayButton, Play);
        _clicks.Bind(view.OtherLanguagesButton, ToggleList);
        _clicks.Bind(view.Card.CloseButton, GoBack);
        if (_currentMode == LanguageSelectionMode.FirstLaunch)
            view.StandAtFoot();
        // The cards go back only when closing has completed, so they stay in view while the popup
        // leaves.
        viewOperator!.OnCompletedClosing += ReturnItems;
        ChooseMainEntries();
        ShowMain(glides: false);
    }

    protected override void GoBack()
    {
        // With the list open, going back only returns to the cards; it takes a second step to
        // leave the screen.
        if (view.IsListOpen)
            ToggleList();
        else
            Leave();
    }

    void OnOpenCommand(LanguageSelectionOpenCommand command)
    {
        // Set before Open, because Build and ShowMain read the mode to place the card and to show
        // or hide the close button.
        _currentMode = command.Mode;
        if (command.Mode == LanguageSelectionMode.FirstLaunch)
            _firstLaunch.MarkLanguageScreenSeen();
        Open(forceOpen: false, queuePriority: 0);
    }

    // The present language first, then those that are spoken where the player is.
    void ChooseMainEntries()
    {
        var catalogue = _languageService.AvailableLanguages;
        var current = catalogue.FirstOrDefault(entry => entry.Language == _languageService.Current)
            ?? catalogue.FirstOrDefault(static entry => entry.Language == Language.English);
        _currentLanguage = current?.Language ?? Language.English;
        _promotedEntry = null;

        // A catalogue of up to six counts as likely in full, so nothing is left for the list. A
        // larger one is narrowed by region: of 20 languages, the present one and up to four
        // regional ones become cards.
        var region = catalogue.Count <= WholeCatalogueLimit ? catalogue.Select(static entry => entry.Language) : _environment.RegionLanguages;
        var likely = region.Select(language => catalogue.FirstOrDefault(entry => entry.Language == language)).Prepend(current);
        var limit = catalogue.Count <= WholeCatalogueLimit ? WholeCatalogueLimit : MAIN_LANGUAGES_LIMIT;
        // OfType drops the nulls left by languages that the catalogue lacks, and Distinct drops
        // the present language where the region names it again. Take comes last, so that neither
        // uses up a place.
        _mainEntries = [.. likely.OfType<LanguageCatalogEntry>().Distinct().Take(limit)];
        _otherEntries = [.. catalogue.Except(_mainEntries)];
    }

    void ShowMain(bool glides)
    {
        // The old cards must go first, or they would stay in _mainItems and be arranged along with
        // the new ones.
        ReturnItems();
        var shown = _promotedEntry == null ? _mainEntries : _mainEntries.Append(_promotedEntry);
        foreach (var entry in shown)
        {
            var item = _itemPool.Spawn(view.Choices);
            item.Bind(entry, entry.Language == _currentLanguage, Choose);
            _mainItems.Add(item);
        }
        view.ShowTexts();
        view.ArrangeChoices(_mainItems);
        view.ShowChoices(HiddenEntries().Count > 0, glides);
        view.Card.CloseButton.Object.Active = _currentMode == LanguageSelectionMode.FromSettings;
        ShowCloseIcon(Icons.Close);
    }

    void ToggleList()
    {
        if (view.IsListOpen)
        {
            ShowMain(glides: true);
            return;
        }
        // The rows read from this one list, so their indexes keep matching the count that was
        // shown even when _promotedEntry changes later.
        var entries = HiddenEntries();
        view.ShowList(entries.Count);
        view.OtherLanguages.Show(entries.Count, OtherLanguageSelectionItemView.Template,
            (row, index) => row.Bind(entries[index], entries[index].Language == _currentLanguage, ChooseOther));
        // On the first launch the button is hidden beside the cards, but an open list needs it as
        // the way back.
        view.Card.CloseButton.Object.Active = true;
        ShowCloseIcon(Icons.Back);
    }

    List<LanguageCatalogEntry> HiddenEntries() => [.. _otherEntries.Where(entry => entry != _promotedEntry)];

    void Choose(Language language)
    {
        _clicks.Play();
        // A tap on the marked language still clicks, but does not set the language again.
        if (language == _currentLanguage)
            return;
        _currentLanguage = language;
        _languageService.SetLanguage(language);
        foreach (var item in _mainItems)
            item.SetSelected(item.CurrentLanguage == language);
    }

    void ChooseOther(Language language)
    {
        Choose(language);
        // Set before ShowMain, which reads it both to add the new card and to decide whether other
        // languages remain.
        _promotedEntry = _otherEntries.Find(entry => entry.Language == language);
        ShowMain(glides: true);
    }

    void Play()
    {
        _firstLaunch.MarkLanguageSelected();
        if (_currentMode == LanguageSelectionMode.FromSettings)
        {
            Leave();
            return;
        }
        CloseImmediately();
        _sceneLoader.Load(Scene.Game, skipTransition: false);
    }

    // Whatever stands in the menu was written in the language before: the card goes with it.
    void Leave()
    {
        // Switching to another language and back again counts as no change, so the card simply
        // closes.
        if (_languageService.Current == _languageBefore)
            Close();
        else
            _sceneLoader.Load(Scene.Menu, skipTransition: false);
    }

    void ReturnItems()
    {
        foreach (var item in _mainItems)
            _itemPool.Despawn(item);
        // Emptying the list keeps a later call from handing the same card to the pool twice.
        _mainItems.Clear();
    }

    void ShowTexts()
    {
        // The language can change while the popup is closed, and then there are no texts of its
        // own to rewrite.
        if (!isOpen)
            return;
        view.ShowTexts();
        view.ArrangeChoices(_mainItems);
    }

    void ShowCloseIcon(string icon) => view.Card.CloseButton.Object.GetInChildren<Picture>(includeInactive: true)!.Source = Icons.Load(icon);
}
