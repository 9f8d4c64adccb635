using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;

namespace Velk.Board.Layouts;

/// <summary>The screen of a level. It opens first; whatever belongs to the level opens in its holders.</summary>
public sealed class GameUILayoutController : SceneLayoutController<GameUILayout>, IButtonLayoutController, IInitializable
{
    public ViewController ViewController => this;

    public Transform TopLeftButtonHolder => view.TopLeftButtonHolder;

    public Transform TopCenterButtonHolder => view.TopCenterButtonHolder;

    public Transform TopRightButtonHolder => view.TopRightButtonHolder;

    public Transform TopRightSecondButtonHolder => view.TopRightSecondButtonHolder;

    public Transform BottomLeftButtonHolder => view.BottomLeftButtonHolder;

    public Transform BottomRightButtonHolder => view.BottomRightButtonHolder;

    public Transform BottomMiddleSlot0 => view.BottomMiddleSlot0;

    public Transform BottomMiddleSlot1 => view.BottomMiddleSlot1;

    public Transform BottomMiddleSlot2 => view.BottomMiddleSlot2;

    public Transform GameComponentsHolder => view.GameComponentsHolder;

    public Transform TargetHolder => view.TargetHolder;

    public Transform InputHolder => view.InputHolder;

    public Transform PreviewHolder => view.PreviewHolder;

    public Transform WonderfulBadgeHolder => view.WonderfulBadgeHolder;

    /// <summary>Whether the card of a lesson has room between the board and the helpers.</summary>
    public bool HasRoomForLesson => view.HasRoomForLesson;

    protected override bool hasSafeArea => true;

    protected override bool affectedByBanner => true;

    public void Initialize() => Open(forceOpen: true, queuePriority: 0);

    /// <summary>Divides the room between the words and the board.</summary>
    public void Arrange(float listHeight, float boardHeight, bool isSmall) => view.Arrange(listHeight, boardHeight, isSmall);

    /// <summary>Lets the level's buttons show whether they answer.</summary>
    public void SetButtonsAwake(bool areAwake)
    {
        foreach (var holder in view.LevelButtonHolders)
            holder.Object.Get<Group>()!.IsInteractable = areAwake;
    }

    /// <summary>Finds room for the card of a lesson that is read while the board is played.</summary>
    public Transform PlaceLesson(bool isBesideCorner = false) => view.PlaceLesson(isBesideCorner);

    /// <summary>Something has come into the corner beside the helpers, where a lesson may stand.</summary>
    public void ClearCorner() => view.PlaceLesson();

    /// <summary>Calls whenever the window or an advertising strip moves the words and the board.</summary>
    public void WhenMoved(Action action) => view.Shape.Moved += action;

    protected override void Build()
    {
        view.Shape.Open();
        base.Build();
    }
}
