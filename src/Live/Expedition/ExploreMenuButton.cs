/*
 * Puts a card with the journey's points into the menu and sends ExploreOpenCommand when it is
 * clicked. The controller listens to the inventory from Initialize to Dismiss, whether or not its
 * view has been built; Build therefore fetches the points itself, and later changes arrive through
 * ShowPoints.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Expedition;

/// <summary>The map's card at the foot of the menu, with all points that the journey has brought.</summary>
public sealed class ExploreMenuButton : Component
{
    public static readonly Template<ExploreMenuButton> Template = new(nameof(ExploreMenuButton), static (view, ui) => view.Card = ui.FootCard(Icons.Compass));

    public FootCard Card { get; private set; } = null!;
}

/// <summary>Leads from the menu to the map.</summary>
public sealed class ExploreMenuButtonController : ViewController<ExploreMenuButton>, IInitializable, IDismissible
{
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public void Initialize()
    {
        _inventory.AddListener<VoyageInventoryItem>(ShowPoints);
        // A layout that is already open by now gets the button at once.
        if (_layout.isOpen)
            Open(_layout.ViewController, _layout.TopCenterButtonHolder);
    }

    public void Dismiss() => _inventory.RemoveListener<VoyageInventoryItem>(ShowPoints);

    protected override void Build()
    {
        view.Card.Button.ResetAllListeners();
        _clicks.Bind(view.Card.Button, () => this.SendEvent(new ExploreOpenCommand()));
        view.Card.Name.SetLocalized("ExpeditionText");
        view.Card.WideName.SetLocalized("ExpeditionText");
        // ShowPoints does not use the difference, so 0 does here.
        ShowPoints(0, _inventory.Get<VoyageInventoryItem>());
    }

    /// <summary>
    /// Points can change before there is a view, hence the check for null.
    /// </summary>
    void ShowPoints(int difference, int points) => view?.Card.ShowNote(AmountText.Format(points));
}
