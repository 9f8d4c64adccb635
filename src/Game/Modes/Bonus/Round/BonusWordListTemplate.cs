/*
 * Builds the ticket of a bonus round and the coins that fly to it. The paper and its perforations
 * are path strings, worked out once from the size and the cuts and then shared by the forms of the
 * view. The positions inside the ticket are written by hand to suit the same cuts, so moving a cut
 * means moving the clock, word or coins too.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;

namespace Velk.Modes.Bonus;

/// <summary>How the ticket of a bonus round looks.</summary>
public static class BonusWordListTemplate
{
    const float Width = 350;
    const float Height = 104;
    const float Radius = 24;

    /// <summary>How large the bite at each end of a perforation is.</summary>
    const float Bite = 7;

    /// <summary>Where the clock and the coins could be torn off.</summary>
    static readonly float[] Cuts = [98, Width - 82];

    /// <summary>
    /// Static fields are initialised in the order they are written, so Cuts must stay above:
    /// PaperEdge and Dots both walk it and would find null.
    /// </summary>
    static readonly Outline Paper = new(PaperEdge(), Width, Height);
    static readonly Outline Perforations = new(Dots(), Width, Height);

    public static readonly Template<BonusWordListView> View = new("BonusPanel", static (view, ui) =>
    {
        view.Transform.Pin(new Vector2(0.5f, 1), new Vector2(0, -2 - Height / 2), new Vector2(Width, Height));
        view.CanvasGroup = view.Add<Group>();
        // The darker edge comes before the paper and 5 lower, so that it shows as a rim along the
        // bottom.
        ui.Form(Palette.PaperEdge, Paper).At(0, -5).Shadow = Measures.ShadowOf(2, 8);
        ui.Form(Palette.Paper, Paper);
        ui.Form(Palette.PaperEdge, Perforations);

        var clock = ui.Inside("Clock");
        clock.Parent.Transform.AnchoredPosition = new Vector2(50 - Width / 2, 0);
        view.TimerFill = clock.Clock(64, Hue.Fern);
        view.TimerText = clock.Text("", Lettering.LevelNumber with { Size = 27 });

        var middle = ui.Inside("Word");
        // 183 is halfway between the cuts at 98 and 268; less half the width, 175, it becomes 8 to
        // the right of the middle.
        middle.Parent.Transform.AnchoredPosition = new Vector2(183 - Width / 2, 0);
        view.HeaderText = middle.Text("", (Lettering.Body with { Size = 12.8f }).DownTo(8), 160, 18).At(0, 30);
        view.WordText = middle.Text("", Lettering.LevelNumber with { Size = 31, Tracking = 4 }).At(2, 4);
        view.ProgressBar = middle.Progress(152, Hue.Saffron).At(0, -28);
        view.ProgressText = middle.Text("", Lettering.Badge with { Size = 12.5f, Color = Palette.Ink }).At(0, -28.3f);

        view.CoinIcon = ui.Icon(Icons.Coin, 40).At(Width / 2 - 43, 13);
        view.CoinText = ui.Text("", Lettering.Counter with { Size = 19 }).At(Width / 2 - 43, -22);
    });

    /// <summary>Nothing but coins that fly.</summary>
    public static readonly Template<BonusWordCoinRewardView> Coins = new("BonusCoins", static (view, ui) =>
    {
        view.RewardItem = ui.Add<RewardItem>();
        view.RewardItem.Group = view.RewardItem.Add<Group>();
        // The next copy may lie right beneath.
        view.RewardItem.Group.BlocksInput = false;
        var item = ui.In(view.RewardItem);
        view.RewardItem.IconImage = item.Icon(Icons.Coin, 30);
        view.RewardItem.ProjectileTemplate = RewardItemTemplate.Projectile;
        view.RewardItem.ProjectilesHolder = item.Inside("Coins").Parent.Transform;
    });

    /// <summary>
    /// Runs clockwise from the top left, so the bottom edge takes the cuts in reverse. Corners have
    /// sweep flag 1 and bites 0, which turns the bites into the paper: the first is H91, then an
    /// arc of radius 7 to 105.
    /// </summary>
    static string PaperEdge()
    {
        // The invariant culture keeps a decimal comma out of the numbers, which would split one
        // coordinate into two.
        var path = new StringBuilder().Append(CultureInfo.InvariantCulture, $"M{Radius} 0");
        foreach (var cut in Cuts)
            path.Append(CultureInfo.InvariantCulture, $"H{cut - Bite}A{Bite} {Bite} 0 0 0 {cut + Bite} 0");
        path.Append(CultureInfo.InvariantCulture, $"H{Width - Radius}a{Radius} {Radius} 0 0 1 {Radius} {Radius}");
        path.Append(CultureInfo.InvariantCulture, $"V{Height - Radius}a{Radius} {Radius} 0 0 1 {-Radius} {Radius}");
        for (var i = Cuts.Length - 1; i >= 0; i--)
            path.Append(CultureInfo.InvariantCulture, $"H{Cuts[i] + Bite}A{Bite} {Bite} 0 0 0 {Cuts[i] - Bite} {Height}");
        path.Append(CultureInfo.InvariantCulture, $"H{Radius}a{Radius} {Radius} 0 0 1 {-Radius} {-Radius}V{Radius}a{Radius} {Radius} 0 0 1 {Radius} {-Radius}Z");
        return path.ToString();
    }

    /// <summary>
    /// Each dot is two half circles drawn from its left end. Rows start at 13 and stay below 93,
    /// clear of the bites, which gives 13 dots a cut, the last at 87.4.
    /// </summary>
    static string Dots()
    {
        const float radius = 1.1f, step = 6.2f;

        var path = new StringBuilder();
        foreach (var cut in Cuts)
        {
            for (var y = Bite + 6; y < Height - Bite - 4; y += step)
                path.Append(CultureInfo.InvariantCulture, $"M{cut - radius} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 {-2 * radius} 0Z");
        }
        return path.ToString();
    }
}
