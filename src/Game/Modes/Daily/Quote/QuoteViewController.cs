/*
 * Shows a finished saying in the header of the layout and fades it in by parts: the mark, then the
 * letters one after another, then the author. Opening and closing share one tween field, and
 * whichever comes later kills the animation of the other. With autoOpen the stored saying appears
 * on Initialize; otherwise the owner calls Open.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;

namespace Velk.Modes.Daily;

using Tervin.Palvo.ServiceLocator;

/// <summary>Shows the saying that was finished last in the head of a screen, as if it were just being set.</summary>
public sealed class QuoteViewController(bool autoOpen) : ViewController<QuoteView>, IInitializable, IDismissible
{
    const float MarkFadeDuration = 0.25f;
    const float MarkToTypewriterDelay = 0.05f;
    const float TypewriterCharStagger = 0.025f;
    const float TypewriterCharFade = 0.18f;
    const float TypewriterToAuthorDelay = 0.1f;
    const float AuthorFadeDuration = 0.3f;
    const float CloseFadeDuration = 0.2f;

    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;

    Tween? _animation;

    public event Action? Tapped;

    public bool IsOpen { get; private set; }

    public void Initialize()
    {
        if (autoOpen && _data.TryGetLastQuote(out var record))
            Open(record);
    }

    public void Dismiss() => _animation?.Kill();

    public void Open(QuoteRecord record)
    {
        if (!_layout.isOpen)
            return;
        // A fade-out that is still running would close the saying again at its end.
        _animation?.Kill();
        Open(_layout.ViewController, _layout.HeaderHolder);
        view.Show(record);
        // An interrupted fade-out leaves the group partly transparent.
        view.RootGroup.Alpha = 1;
        _animation = Appear(view, hasAuthor: record.Author != "");
        IsOpen = true;
    }

    /// <summary>Fades the saying out and calls when it is gone, at once if there is none.</summary>
    public void Close(Action onComplete)
    {
        if (!IsOpen)
        {
            onComplete();
            return;
        }
        _animation?.Kill();
        _animation = view.RootGroup.FadeTo(0, CloseFadeDuration).With(Eases.InSine).TiedTo(view.Object).OnComplete(() =>
        {
            CloseImmediately();
            // Stays true during the fade, so a saying counts as open until it is gone.
            IsOpen = false;
            onComplete();
        });
    }

    protected override void Build() => view.Button.ButtonClickEvent += () => Tapped?.Invoke();

    static Tween Appear(QuoteView view, bool hasAuthor)
    {
        view.QuotationMarkGroup.Alpha = view.AuthorGroup.Alpha = 0;
        var appearance = Tweens.Sequence()
            .Append(view.QuotationMarkGroup.FadeTo(1, MarkFadeDuration).With(Eases.OutSine))
            .Wait(MarkToTypewriterDelay);
        var text = view.QuoteText.Layout;
        var time = appearance.Duration;
        for (var i = 0; i < text.Count; i++)
        {
            if (!text[i].IsVisible)
                continue;
            // A copy for each round, because the loop's own variable is shared and would have
            // moved on by the time the tweens run.
            var index = i;
            // Hides the letter now; its tween sets the alpha only from its own start.
            Set(0);
            appearance.Insert(time, Tweens.Number(0, 1, TypewriterCharFade, Set).With(Eases.OutSine));
            time += TypewriterCharStagger;

            // Asked anew each time: a window of another size lays the text out again.
            void Set(float alpha) => view.QuoteText.Layout.SetPose(index, new CharacterPose(Vector2.Zero, 0, alpha));
        }
        if (hasAuthor)
        {
            // After the loop, time lies one stagger past the start of the last letter. With ten
            // visible letters from 0.3 s, time is 0.55, the last letter runs from 0.525 to 0.705,
            // and the author starts at 0.805.
            var start = time - TypewriterCharStagger + TypewriterCharFade + TypewriterToAuthorDelay;
            appearance.Insert(start, view.AuthorGroup.FadeTo(1, AuthorFadeDuration).With(Eases.OutSine));
        }
        return appearance.TiedTo(view.Object, WhenDisabled.Complete);
    }
}
