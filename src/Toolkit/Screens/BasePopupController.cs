using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Layouts;

namespace Tervin.Trellan.General;

// Below the namespace, so that our types win over the system's.
using Tervin.Palvo.ServiceLocator;

/// <summary>
/// A popup or full screen that is filled from a model. It is known to the back key, the layouts below it and the
/// statistics, and comes and goes by the <see cref="AnimatedView"/> in its view.
/// </summary>
public abstract class BasePopupController<TView, TModel> : ViewController<TView, TModel>, IBackInputDismissible, IDismissible
    where TView : class where TModel : ViewModel
{
    [Resolve] readonly ScreenTracker _screenTracker = null!;
    [Resolve] readonly UIAudioSource _uiAudio = null!;
    [Resolve] readonly PopupStack _popupStack = null!;
    Presence? _presence;

    bool IBackInputDismissible.DismissibleByBackInput => DismissibleByBackInput;

    bool IBackInputDismissible.IsOpen => isOpen;

    /// <summary>The name by which layouts and statistics know it, such as "word_bank".</summary>
    protected abstract string ScreenName { get; }

    /// <summary>Keys of layout items that stay bright above this popup.</summary>
    protected virtual string[] LayoutIgnoredItems => [];

    /// <summary>Whether the controls below slide away; not for a passing note.</summary>
    protected virtual bool ParticipatesInLayoutAnim => true;

    /// <summary>Whether it is a place where the player is. What only passes by hides nothing, holds up nothing and is not closed by the back key.</summary>
    protected virtual bool IsScreen => true;

    /// <summary>Whether it takes the place of the card from which it was opened, and which comes back after it.</summary>
    protected virtual bool HidesCardBelow => false;

    protected virtual bool PlayOpenCloseAudio => true;

    protected virtual bool DismissibleByBackInput => true;

    void IBackInputDismissible.CloseFromBackInput() => GoBack();

    /// <summary>The scene ends: what is still open goes with it.</summary>
    public virtual void Dismiss()
    {
        _popupStack.Remove(this);
        _presence?.End();
        if (!isOpen)
            return;
        if (IsScreen)
            _screenTracker.SetScreenClosed(ScreenName, participatedInLayoutAnim: false);
        Log("screen_closed", GetExtraCloseParameters());
    }

    /// <summary>What the back key does: it closes the popup, unless there is a step back within it.</summary>
    protected virtual void GoBack() => Close();

    protected sealed override void Build(TModel model)
    {
        var presence = IsScreen ? _presence = Foreground.Expect((view as Component)?.Object) : null;
        WireChrome(viewOperator!);
        try
        {
            BuildContent(model);
        }
        catch
        {
            presence?.End();
            throw;
        }
        // After the content, which may open the next popup when this one has gone.
        viewOperator!.OnCompletedClosing += () => presence?.End();
    }

    /// <summary>Fills the view.</summary>
    protected virtual void BuildContent(TModel model)
    {
    }

    /// <summary>What the statistics learn beyond the screen's name when it opens.</summary>
    protected virtual Dictionary<string, object?>? GetExtraOpenParameters() => null;

    protected virtual Dictionary<string, object?>? GetExtraCloseParameters() => null;

    void WireChrome(ViewOperator opening)
    {
        if (IsScreen)
        {
            opening.OnStartedOpening += _presence!.Come;
            opening.OnCompletedOpening += _presence.Stand;
            opening.OnStartedClosing += _presence.Leave;
            opening.OnStartedOpening += () => _popupStack.Push(this);
            opening.OnStartedClosing += () => _popupStack.Remove(this);
            opening.OnStartedOpening += () => _screenTracker.SetScreenOpened(ScreenName, LayoutIgnoredItems, ParticipatesInLayoutAnim);
            opening.OnCompletedClosing += () => _screenTracker.SetScreenClosed(ScreenName, ParticipatesInLayoutAnim);
        }
        opening.OnStartedOpening += () => Log("screen_opened", GetExtraOpenParameters());
        opening.OnCompletedClosing += () => Log("screen_closed", GetExtraCloseParameters());
        if (HidesCardBelow && _presence != null)
        {
            opening.WhileOpening += _presence.HideCards;
            opening.WhileClosing += _presence.HideCards;
        }
        if (PlayOpenCloseAudio)
        {
            opening.OnStartedOpening += _uiAudio.PlaySlideIn;
            opening.OnStartedClosing += _uiAudio.PlaySlideOut;
        }
        if (view is not Component shown)
            return;
        BindAnimatedView(opening, shown.Object);
        BindClickability(opening, shown);
    }

    void BindAnimatedView(ViewOperator opening, SceneObject shown)
    {
        // The view stands already while it waits for its turn.
        shown.Active = false;
        opening.OnStartedOpening += () => shown.Active = true;
        if (shown.GetInChildren<AnimatedView>(includeInactive: true) is not { } animation)
            return;
        opening.OpeningDuration = animation.OpeningDuration;
        opening.ClosingDuration = animation.ClosingDuration;
        opening.WhileOpening += animation.Come;
        opening.WhileClosing += animation.Leave;
    }

    static void BindClickability(ViewOperator opening, Component shown)
    {
        var group = shown.Get<Group>() ?? shown.Add<Group>();
        group.BlocksInput = false;
        opening.OnStartedOpening += () => group.BlocksInput = true;
        opening.OnStartedClosing += () => group.BlocksInput = false;
        new Arrival(group).Follow(opening);
    }

    void Log(string name, Dictionary<string, object?>? extras)
    {
        var parameters = (extras ?? []).Select(static extra => new EventParam(extra.Key, extra.Value));
        if (extras?.ContainsKey("screen") != true)
            parameters = parameters.Prepend(new EventParam("screen", ScreenName));
        Analytics.LogEvent(name, [.. parameters]);
    }
}

/// <summary>A popup that needs no model.</summary>
public abstract class BasePopupController<TView> : BasePopupController<TView, ViewModel> where TView : class
{
    /// <summary>Shows the popup at once, or when those before it have closed; lower priorities come first.</summary>
    public virtual void Open(bool forceOpen, int queuePriority) => Open(new ViewModel(forceOpen, queuePriority));

    /// <summary>Shows the popup inside the view of another controller, with which it closes.</summary>
    public virtual void Open(ViewController parentViewController, Transform parentTransform) =>
        Open(new ViewModel(parentViewController, parentTransform));

    /// <summary>Fills the view.</summary>
    protected virtual void Build()
    {
    }

    protected sealed override void BuildContent(ViewModel model) => Build();
}
