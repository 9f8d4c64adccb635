using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

/// <summary>
/// Deletes everything that is known of the player, if they say so. The cloud's copy goes first, while it is still known whose
/// it is; when that fails, everything stays.
/// </summary>
public sealed class AccountDeletionViewController : BasePopupController<AccountDeletionView>
{
    /// <summary>Seconds after which no answer of the cloud means no.</summary>
    const float LongestWait = 15;

    /// <summary>Seconds in which nobody has read the question: the answer lies where the settings have just been clicked.</summary>
    const float ReadingTime = 1;

    /// <summary>The player sees that it has happened before the program closes.</summary>
    const float Farewell = 1;

    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly TitledPopupController _notice = null!;
    Tween? _timeLimit;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override bool HidesCardBelow => true;

    protected override string ScreenName => "delete_account";

    protected override bool DismissibleByBackInput => _timeLimit == null;

    protected override void Build()
    {
        view.Card.Title.Label.SetLocalized("AreYouSureText");
        view.Ask(Localization.GetText("DeleteAccountPopUp"));
        view.Confirm.Get<Caption>()!.Label.SetLocalized("DeleteMyAccountText");
        _clicks.Bind(view.Confirm, Delete);
        view.Confirm.Interactable = false;
        Tweens.Call(ReadingTime, () => view.Confirm.Interactable = true).TiedTo(view.Object);
        _clicks.Bind(view.Card.CloseButton, Close);
        view.Card.Dim.Tapped += Leave;
    }

    void Leave()
    {
        if (DismissibleByBackInput)
            Close();
    }

    void Delete()
    {
        view.ShowWaiting();
        _timeLimit = Tweens.Call(LongestWait, () => End(isDeleted: false)).InRealTime();
        UserDataSynchronizer.DeleteUserData(End);
    }

    void End(bool isDeleted)
    {
        // An answer after the time limit comes too late.
        if (_timeLimit == null)
            return;
        _timeLimit.Kill();
        if (!isDeleted)
        {
            _timeLimit = null;
            Close();
            _notice.Open(new TitledPopupModel(
                Localization.GetText("DeleteAccountFailedHeader"), Localization.GetText("DeleteAccountFailedText"), Localization.GetText("AllRightText")));
            return;
        }
        PersistentData.DeleteForGood();
        view.Vanish();
        Tweens.Call(Farewell, App.Quit).InRealTime();
    }
}
