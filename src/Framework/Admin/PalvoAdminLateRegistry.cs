/*
 * Puts off the work on admin attributes until SuperUser reports activation. Both registries call
 * AddAdminListener while admin is inactive, and the flag keeps their many calls to one
 * subscription. When the app ends it is removed, so the next call can subscribe anew.
 */
using Tervin.Engine;
using Tervin.Palvo.Quassel;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Fills the administration panel when it is unlocked in the middle of a run.</summary>
public static class PalvoAdminLateRegistry
{
    static bool _isAdminListenerAdded;

    static PalvoAdminLateRegistry() => App.Ended += static () =>
    {
        if (_isAdminListenerAdded)
            SuperUser.RemoveAdminActivatedListener(AdjustAllAdminAttributes);
        _isAdminListenerAdded = false;
    };

    public static void AddAdminListener()
    {
        if (_isAdminListenerAdded)
            return;
        _isAdminListenerAdded = true;
        SuperUser.AddAdminActivatedListener(AdjustAllAdminAttributes);
    }

    public static void AdjustAllAdminAttributes() => Context.AdjustAllAdminAttributes();
}
