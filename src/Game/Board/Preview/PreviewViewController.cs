/*
 * Drives the pill above the board from selection events. A start empties and shows it, each change
 * writes the letters, and an answer accepts or refuses them; the end of the selection makes the
 * pill leave only if no answer came before. Two stamps tie a flight of letters to its selection:
 * TryGetLetterSources notes the current one, and OnLettersDeparted compares it before it releases
 * the letters.
 */
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Texts;
using Velk.Board.Layouts;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Board.Preview;

/// <summary>Shows the letters under the finger and whether they were a word.</summary>
public sealed class PreviewViewController : ViewController<PreviewView>, IPreviewFlightSource, IInitializable, IDismissible
{
    [Resolve] readonly GameUILayoutController _gameUILayout = null!;

    string _word = "";
    bool _submissionHandled;
    int _selectionStamp;
    int _capturedStamp;

    public void Initialize()
    {
        // The handlers below use the view without a null check, so with an open layout it is
        // opened before they are attached.
        if (_gameUILayout.isOpen)
            Open(_gameUILayout, _gameUILayout.PreviewHolder);
        this.FollowEvent<ISelectionStartedEvent>(Begin);
        this.FollowEvent<ISelectionChangedEvent>(Show);
        this.FollowEvent<IWordFoundEvent>(Accept);
        this.FollowEvent<BonusWordFoundEvent>(Accept);
        this.FollowEvent<BonusWordRepeatedEvent>(Refuse);
        this.FollowEvent<ISubmissionFailedEvent>(Refuse);
        this.FollowEvent<ISelectionEndedEvent>(End);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<ISelectionStartedEvent>(Begin);
        this.UnfollowEvent<ISelectionChangedEvent>(Show);
        this.UnfollowEvent<IWordFoundEvent>(Accept);
        this.UnfollowEvent<BonusWordFoundEvent>(Accept);
        this.UnfollowEvent<BonusWordRepeatedEvent>(Refuse);
        this.UnfollowEvent<ISubmissionFailedEvent>(Refuse);
        this.UnfollowEvent<ISelectionEndedEvent>(End);
    }

    public bool TryGetLetterSources([NotNullWhen(true)] out Label? template, out IReadOnlyList<Vector2> centers, out float worldFontSize)
    {
        // A missing view or an inactive pill gives null, and the method then returns false
        // whatever WordGlyphTargets finds.
        template = view is { Pill.Object.Active: true } ? view.Pill.Label : null;
        _capturedStamp = _selectionStamp;
        return WordGlyphTargets.TryGet(template, _word, out centers, out worldFontSize) && template != null;
    }

    public void OnLettersDeparted()
    {
        // If the letters were taken at stamp 3 and a new selection has raised it to 4, the pill
        // already shows the new word and must keep its letters.
        if (_selectionStamp == _capturedStamp && view != null)
            view.Pill.ReleaseLetters();
    }

    protected override void Build() => view.Pill.Object.Active = false;

    void Begin(ISelectionStartedEvent selection)
    {
        _selectionStamp++;
        // Reset for each selection; otherwise an answer to the last one would keep End from hiding
        // a drag that was broken off.
        _submissionHandled = false;
        view.Pill.Color = selection.Color;
        view.Pill.Text = "";
        view.Pill.Appear();
    }

    void Show(ISelectionChangedEvent selection)
    {
        _word = selection.Word;
        view.Pill.Label.SetTextRtl(_word);
    }

    void Accept()
    {
        _submissionHandled = true;
        view.Pill.Accept();
    }

    void Refuse()
    {
        _submissionHandled = true;
        view.Pill.Refuse();
    }

    // Whoever was answered leaves in a moment; this is for a drag that was only broken off.
    void End()
    {
        if (!_submissionHandled)
            view.Pill.Leave();
    }
}
