/*
 * Defines the reports on popups and on catchable gifts. The enums give the allowed values and are
 * sent by name, so the spelling of their members, "Catched" included, is part of the reported
 * data.
 */
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

public enum PopupType
{
    ProPopup,
    TrialProPopup,
    RemoveAdsPopup,
    TrialRemoveAdsPopup,
}

public enum PopupState
{
    Shown,
    Opened,
    Clicked,
    Closed,
}

public enum CatchableStatus
{
    Appeared,
    Catched,
    Missed,
}

public enum CatchableClaimStatus
{
    Claimed,
    Expired,
    Purchased,
}

[JsonSerializable]
public sealed class PopupInteractionEvent(PopupType type, PopupState state) : CommonEventBase
{
    /// <summary>
    /// The popup's type is sent under the name id: ProPopup becomes "ProPopup".
    /// </summary>
    public string id = type.ToString();
    public string state = state.ToString();

    public override string eventName => "popup_interaction";
}

[JsonSerializable]
public sealed class CatchableInteractionEvent(int catchableType, CatchableStatus status) : CommonEventBase
{
    /// <summary>
    /// The catchable's type is a plain number here, sent as given without a check.
    /// </summary>
    public int type = catchableType;
    public string status = status.ToString();

    public override string eventName => "catchable_interaction";
}

[JsonSerializable]
public sealed class CatchableGiftEvent(int catchableType, CatchableClaimStatus status, int time, string giftID) : CommonEventBase
{
    public int type = catchableType;
    public string status = status.ToString();
    public int time = time;
    public string giftID = giftID;

    public override string eventName => "catchable_gift";
}
