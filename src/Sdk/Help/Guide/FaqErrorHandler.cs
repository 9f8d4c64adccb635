using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Turns whatever fails in the guide into its error page, and where even that fails, into a mail.</summary>
sealed class FaqErrorHandler(FaqController controller)
{
    public void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Error(Tag.FAQ, exception.ToString());
            HandleError();
        }
    }

    public void HandleError()
    {
        try
        {
            controller.faqHelpCenter.OpenErrorPanel();
        }
        catch (Exception exception)
        {
            controller.ContactUsAction("direct");
            controller.ShutDown();
            Log.Error(Tag.FAQ, exception.ToString());
        }
    }
}
