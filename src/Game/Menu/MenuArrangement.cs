using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.Menu;

/// <summary>
/// Where the menu's pieces stand in a window of any shape: the corners and the foot keep to the edges, the name takes its
/// share of the room above, and the foot closes up when a feature has nothing to show.
/// </summary>
sealed class MenuArrangement : Component
{
    /// <summary>From here on the window is wide: the columns move into its corners.</summary>
    const float WideFrom = 560;

    /// <summary>What a large card at the foot needs between the play button and the others.</summary>
    const float LargeCard = 72;

    const float FootStep = 121.5f;

    readonly Transform[] _foot = new Transform[3];
    int _shown = -1;

    public FullscreenButtonLayout Layout { get; set; } = null!;

    protected override void OnStarted()
    {
        (_foot[0], _foot[1], _foot[2]) = (Layout.BottomLeftButtonHolder, Layout.TopCenterButtonHolder, Layout.BottomRightButtonHolder);
        Arrange();
    }

    protected override void OnResized()
    {
        if (_foot[0] != null)
            Arrange();
    }

    protected override void OnUpdate()
    {
        if (WhatIsThere() != _shown)
            Arrange();
    }

    void Arrange()
    {
        _shown = WhatIsThere();
        var size = Transform.Size;
        var isWide = size.X >= WideFrom;
        var side = isWide ? 14 : 0;
        PlaceOf(Layout.TopLeftButtonHolder, 0, 1, new(16 + side, -30 - side));
        PlaceOf(Layout.TopRightButtonHolder, 1, 1, new(-28 - side, -30 - side));
        PlaceOf(Layout.TopRightSecondButtonHolder, 1, 1, new(-69 - side, -30 - side));

        PlaceOf(Layout.HeaderHolder, 0.5f, 0.5f, new(0, HeaderPlace.HeightIn(size)));
        PlaceOf(Layout.CenterHolder, 0.5f, 0.5f, Vector2.Zero);

        // A column grows from its lower outer corner.
        var (x, y) = isWide ? (20.5f, 19.5f) : (size.X / 2 - 177, 192.5f);
        PlaceOf(Layout.LeftButtonListHolder, 0, 0, new(x, y));
        PlaceOf(Layout.RightButtonListHolder, 1, 0, new(-x, y));

        var hasLargeCard = Layout.SecondaryButtonHolder.Object.Children.Count > 0;
        PlaceOf(Layout.PrimaryButtonHolder, 0.5f, 0, new(0, 141 + (hasLargeCard ? LargeCard : 0)));
        PlaceOf(Layout.SecondaryButtonHolder, 0.5f, 0, new(0, 141));
        ArrangeFoot();
    }

    void ArrangeFoot()
    {
        var count = BitOperations.PopCount((uint)_shown & 0b111);
        var at = -(count - 1) / 2f;
        foreach (var holder in _foot)
        {
            if (holder.Object.Children.Count == 0)
                continue;
            PlaceOf(holder, 0.5f, 0, new(FootStep * at++, 47));
            if (holder.Object.GetInChildren<FootCard>() is { } card)
                card.IsWide = count == 1;
        }
    }

    int WhatIsThere()
    {
        var shown = Layout.SecondaryButtonHolder.Object.Children.Count > 0 ? 0b1000 : 0;
        for (var i = 0; i < _foot.Length; i++)
            shown |= _foot[i].Object.Children.Count > 0 ? 1 << i : 0;
        return shown;
    }

    // The holder itself belongs to the movement with which it comes and goes.
    static void PlaceOf(Transform holder, float anchorX, float anchorY, Vector2 position) =>
        holder.Object.Parent!.Transform.Pin(new(anchorX, anchorY), position, Vector2.Zero);
}
