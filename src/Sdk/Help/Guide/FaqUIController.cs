using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Leads back through the pages that the reader has seen, and out of the guide.</summary>
public sealed class FaqUIController : Component
{
    /// <summary>The page that is open lies on top.</summary>
    readonly Stack<FaqScreenRecord> _pages = new();

    public FaqController faqController = null!;

    /// <summary>Whether there is a page to go back to; one that could not be shown leads back to the last that could.</summary>
    internal bool CanGoBack => _pages.Count > (faqController.faqHelpCenter.IsLost ? 0 : 1);

    public void BackButton()
    {
        if (!CanGoBack)
            return;
        if (!faqController.faqHelpCenter.IsLost)
            _pages.Pop();
        // It puts itself back on the pile.
        faqController.faqHelpCenter.Reopen(_pages.Pop());
    }

    /// <summary>Tries again what has failed.</summary>
    public void RefreshPage()
    {
        if (faqController.InitialisationStatus == FaqStatus.Initialised)
            faqController.faqHelpCenter.TryAgain();
        else
            faqController.InitImmediate();
    }

    public void CloseButton() => faqController.ShutDown();

    internal void AddScreenBackState(FaqScreenRecord page) => _pages.Push(page);

    protected override void OnUpdate()
    {
        if (!faqController.hold.IsPressed(Key.Escape))
            return;
        if (CanGoBack)
            BackButton();
        else
            CloseButton();
    }
}
