/*
 * Opens the map on ExploreOpenCommand and runs its list. Build turns the sections into rows, held
 * in _entries, with _openness and _moves parallel to them by row index; _spawned holds just the
 * country cards that the list has out at the moment. The list calls SpawnEntry and DespawnEntry as
 * rows come and go, so what must outlast a card is kept in the arrays. A tap goes through Toggle
 * to Move, whose tween writes the openness, redraws the card if there is one and tells the list
 * the new height.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Play;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Scrolling;

namespace Velk.Expedition;

/// <summary>Fills the map when it opens, and keeps one country open at a time.</summary>
public sealed class ExploreViewController : BasePopupController<ExploreView>, IInitializable
{
    const int None = -1;

    /// <summary>How many countries stand above the one where the player is.</summary>
    const int RowsBefore = 2;

    [Resolve] readonly GamePropertiesService _gameProperties = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly LevelLoopService _loop = null!;
    [Resolve] readonly LevelLoopConfig _loopConfig = null!;
    [Resolve] readonly ObjectPool<ExploreCountryCard> _countryCards = null!;
    [Resolve] readonly ObjectPool<ExploreLocationCard> _locationCards = null!;
    [Resolve] readonly ObjectPool<ExplorePlayMoreCard> _playMoreCards = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    readonly Dictionary<int, ExploreCountryCard> _spawned = [];
    List<ExploreWindowEntry> _entries = [];

    /// <summary>How far each card is open; that goes on while its card is out of sight.</summary>
    float[] _openness = [];

    Tween?[] _moves = [];
    int _open = None;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "explore";

    bool IsLooping => _loop.IsLooping(_progress.CurrentLevel);

    public void Initialize() => this.FollowEvent<ExploreOpenCommand>(Open);

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<ExploreOpenCommand>(Open);
    }

    protected override void GoBack()
    {
        // Going back first closes a place shown large, and only after that the map. While the
        // place is still on its way back, a further step does nothing.
        if (view.Display.IsShown)
            view.Display.Hide();
        else
            Close();
    }

    protected override void Build()
    {
        _clicks.Bind(view.Card.CloseButton, Close);
        view.Card.Dim.Tapped += Close;
        _clicks.Bind(view.Display.Button, view.Display.Hide);
        // Without sections the buttons are bound all the same, so the map can be closed, but no
        // rows are set.
        if (_gameProperties.Sections is not { Count: > 0 } sections)
            return;

        var active = FindActiveSection(sections);
        var nextLap = _gameProperties.ResolveLevelPosition(_loop.LoopOffset).SectionId - 1;
        _entries = ExploreWindowBuilder.Build(sections, active, _loopConfig.ExplorerWindowSize, nextLap, IsLooping);
        (_openness, _moves, _open) = (new float[_entries.Count], new Tween?[_entries.Count], active);
        // The section's index serves as a row index too, which needs the builder to give one row
        // for each section up to the active one, in order.
        _openness[active] = 1;
        // The list may ask for a row after the view has closed, in its last frame.
        var list = view.List;
        list.SetItems([.. _entries.Select((_, index) =>
            new DynamicScrollItem(() => SpawnEntry(index, list.Transform), row => DespawnEntry(index, row), HeightOf(index)))]);
        // With the player in row 5 the list starts at row 3; in row 1 it starts at 0.
        list.ScrollTo(Math.Max(0, active - RowsBefore), animated: false);
    }

    void Open() => Open(forceOpen: false, queuePriority: 0);

    int FindActiveSection(IReadOnlyList<SectionProperties> sections)
    {
        for (var i = 0; i < sections.Count; i++)
        {
            if (sections[i].Id == _progress.CurrentSectionId)
                return i;
        }
        ConsoleLog.Warning($"[ExploreViewController] CurrentSectionId={_progress.CurrentSectionId} not found in Sections; falling back to index 0. "
            + "This usually means ProgressTracker.RecalculateSectionSet has not run yet (GamePropertiesService null/unloaded when Progress loaded).");
        // A valid index, since Build has made sure that there is at least one section.
        return 0;
    }

    /// <summary>
    /// Reads the stored openness and not the card, so that rows out of sight have their right
    /// height too.
    /// </summary>
    float HeightOf(int index) => _entries[index].Kind == ExploreEntryKind.PlayMore
        ? ExplorePlayMoreCard.PLAYMORE_HEIGHT
        : ExploreCountryCard.HeightOf(_entries[index].State, _openness[index]);

    Transform SpawnEntry(int index, Transform list)
    {
        if (_entries[index].Kind == ExploreEntryKind.PlayMore)
            return _playMoreCards.Spawn(list).Transform;
        var card = _countryCards.Spawn(list);
        // Only country cards are entered here; DespawnEntry takes a row without an entry for the
        // play-more card.
        _spawned[index] = card;
        card.Initialize(DescribeCountry(_entries[index]), _openness[index], _locationCards, () => Toggle(index), place => ShowPlace(index, place), Play);
        return card.Transform;
    }

    void DespawnEntry(int index, Transform row)
    {
        if (!_spawned.Remove(index, out var card))
        {
            _playMoreCards.Despawn(row.Object.Get<ExplorePlayMoreCard>()!);
            return;
        }
        card.ReleaseLocations();
        _countryCards.Despawn(card);
    }

    ExploreCountry DescribeCountry(ExploreWindowEntry entry)
    {
        var section = _gameProperties.Sections![entry.SectionIndex];
        var isActive = entry.State == ExploreCardState.Active;
        var here = section.Sets.FindIndex(set => set.Id == _progress.CurrentSetId);
        // Only places after the current one are locked, and only in the active country: with the
        // player at index 2 of five, those are 3 and 4. While the levels loop, none is.
        var places = section.Sets.Select((set, index) =>
            new ExplorePlace(set.BackgroundImage, _gameProperties.GetSetLocalization(set.Id), isActive && !IsLooping && index > here));
        var country = new ExploreCountry(_gameProperties.GetSectionLocalization(section.Id)?.Title ?? "", entry.State, [.. places]);
        if (!isActive || _gameProperties.GetSetLocalization(_progress.CurrentSetId) is not { } texts)
            return country;
        // The seventh level of 20 reads "7/20"; a set that is not found counts 0 levels.
        var levels = _gameProperties.GetSet(_progress.CurrentSetId)?.Levels ?? 0;
        return country with { Here = (texts.SetName, string.Create(CultureInfo.InvariantCulture, $"{_progress.LevelWithinSet}/{levels}")) };
    }

    /// <summary>
    /// Closes the open country and opens the tapped one, both moves running together. A tap on the
    /// open one only closes it and leaves _open at None.
    /// </summary>
    void Toggle(int index)
    {
        _clicks.Play();
        var closed = _open;
        if (closed != None)
            Move(closed, 0);
        _open = None;
        if (closed == index)
            return;
        _open = index;
        // Revealed only at the end, when the row has its full height.
        Move(index, 1).OnComplete(() => view.List.Reveal(index));
    }

    Tween Move(int index, float openness)
    {
        // The old move would go on writing the same openness. The new one starts from the value
        // reached, so a second tap turns a half-open card round.
        _moves[index]?.Kill();
        return _moves[index] = Tweens.Number(_openness[index], openness, ExploreView.EXPAND_DURATION, value =>
        {
            _openness[index] = value;
            _spawned.GetValueOrDefault(index)?.Show(value);
            view.List.UpdateItemHeight(index, HeightOf(index));
        }).With(Eases.OutQuad).InRealTime().TiedTo(view.Object);
    }

    void ShowPlace(int index, ExploreLocationCard location)
    {
        _clicks.Play();
        var place = location.Place;
        // Places are records and compare by value. DescribeCountry makes new ones when a row is
        // spawned again, so a comparison by reference would miss the card that has come back.
        view.Display.Show(place, () => _spawned.GetValueOrDefault(index)?.Locations.FirstOrDefault(card => card.Place == place));
    }

    void Play()
    {
        _clicks.Play();
        Close();
        this.SendEvent(new PlayCommand());
    }
}
