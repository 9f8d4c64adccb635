using System;
using Tervin.Palvo.ServiceLocator;
using Velk.Modes.Daily;

namespace Velk.Menu;

/// <summary>
/// Decides what stands at the head of the menu: the game's name, or on the day it was finished the saying of a daily
/// puzzle. A tap exchanges them.
/// </summary>
public sealed class HeaderHeadlineCoordinator : IInitializable, IDismissible
{
    [Resolve] readonly AnimatedLogoViewController _logo = null!;
    [Resolve(false)] readonly QuoteViewController? _quote;
    [Resolve(false)] readonly DailyPuzzleDataManager? _data;

    bool _showingQuote;
    bool _animating;

    public void Initialize()
    {
        _logo.Tapped += ShowQuote;
        if (_quote != null)
            _quote.Tapped += ShowLogo;
        if (_quote != null && _data is { IsRealDateToday: true } && _data.TryGetLastQuote(out var record))
        {
            _quote.Open(record);
            _showingQuote = true;
            return;
        }
        _logo.Open(dropsIn: false);
    }

    public void Dismiss()
    {
        _logo.Tapped -= ShowQuote;
        if (_quote != null)
            _quote.Tapped -= ShowLogo;
    }

    void ShowQuote()
    {
        if (!_showingQuote && _quote != null && _data != null && _data.TryGetLastQuote(out var record))
            Exchange(_logo.Close, () => _quote.Open(record));
    }

    void ShowLogo()
    {
        if (_showingQuote)
            Exchange(_quote!.Close, _logo.Open);
    }

    void Exchange(Action<Action> close, Action open)
    {
        if (_animating)
            return;
        _animating = true;
        close(() =>
        {
            open();
            _showingQuote = !_showingQuote;
            _animating = false;
        });
    }
}
