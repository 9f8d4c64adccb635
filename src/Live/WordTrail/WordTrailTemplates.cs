/*
 * Builds the popup's parts and hangs them into the WordTrailView that View is given. The card
 * comes first, then the ways and stops inside the mountain's frame, and last the badge, text and
 * buttons. AddWay returns its pieces with their tints, so that AddStop and AddSummit can hand them
 * to the card that the way leads to. Both go through AddCard for the tile and AddReward for each
 * reward.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.WordTrail;

/// <summary>How the trail looks. Places are measured from the middle of the mountain's picture.</summary>
public static class WordTrailTemplates
{
    const float PictureHeight = 400;
    const float Rail = 20;

    static readonly Vector2 Summit = new(0, 83);

    /// <summary>
    /// The order is the way up: four stops to the right, three back to the left, three to the right
    /// again. AddWay joins neighbours in this order. With the summit these ten make eleven, as many
    /// as MAX_STAGES allows.
    /// </summary>
    static readonly Vector2[] Stops =
    [
        new(-116.5f, -152), new(-38.8f, -152), new(38.8f, -152), new(116.5f, -152),
        new(96.5f, -77), new(0, -77), new(-96.5f, -77),
        new(-85.5f, -2), new(0, -2), new(85.5f, -2),
    ];

    public static readonly Template<WordTrailView> View = new(nameof(WordTrailView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.SceneCard(PictureHeight, PictureHeight + 150);
        view.Card.Thing.Source = Resources.Load<VectorPicture>("pictures/word-trail/mountain");
        view.Card.Title.Label.SetLocalized("WordTrailHeaderText");
        ui = view.Card.Content;
        var mountain = ui.Inside("Trail");
        mountain.Parent.Transform.Pin(new Vector2(0.5f, 1), new Vector2(0, -10 - PictureHeight / 2), Vector2.Zero);
        // The mountain stands where it stands, in whatever direction one reads.
        mountain.Parent.Transform.Turns = false;

        // Way i starts at stop i, so card i takes way i - 1 and the first card takes none. The way
        // from the last stop belongs to the summit.
        var ways = Enumerable.Range(0, Stops.Length).Select(stop => AddWay(mountain, stop)).ToArray();
        view.StageCards = [.. Stops.Select((place, i) => AddStop(mountain, place, i == 0 ? [] : ways[i - 1]))];
        view.FinalCard = AddSummit(mountain, ways[^1]);

        var badge = ui.Inside("DoubleClaim");
        view.DoubleClaimHolder = badge.Parent.Transform.Pin(new Vector2(0.5f, 1), new Vector2(0, -10 - PictureHeight), new Vector2(27));
        badge.Parent.Transform.Scale = new Vector3(1.25f, 1.25f, 1);
        view.DoubleClaimBadge = badge.ProgressBadge("", 11.6f);
        view.DoubleClaimBadge.Icon = Icons.Trail;
        view.DoubleClaimBadge.Object.Active = false;

        view.Description = ui.Text("", Lettering.Body.DownTo(10), PopupCard.InnerWidth - 10, 22).At(Corner.Top, 0, -441);
        // Both buttons share one place, since SetActionButton leaves just one of them active.
        view.ActionButton = ui.PrimaryButton("").At(Corner.Top, 0, -495);
        view.ClaimButton = ui.Button("", Hue.Fern, width: 220, height: 62).At(Corner.Top, 0, -495);
    });

    /// <summary>Two rails and boot prints from a stop to the next. They turn upwards where a row ends.</summary>
    static (Graphic Part, WordTrailCard.Tint Tint)[] AddWay(Ui ui, int stop)
    {
        // A way between rows is made upright by giving both ends the mean x: from stop 3 at 116.5
        // to stop 4 at 96.5 it stands at 106.5. The last stop has no successor, so its way to the
        // summit uses fixed ends at x 74.5.
        var (from, to) = (Stops[stop], stop + 1 < Stops.Length ? Stops[stop + 1] : Summit);
        if (stop + 1 == Stops.Length)
            (from, to) = (new(74.5f, 16), new(74.5f, 56));
        else if (from.Y != to.Y)
            from.X = to.X = (from.X + to.X) / 2;
        var (way, middle) = (to - from, (from + to) / 2);
        // Absolute values give a usable size where the way runs to the left. From stop 4 to 5 it
        // is (-96.5, 0), so the edge measures 96.5 by 20.
        var along = new Vector2(MathF.Abs(way.X), MathF.Abs(way.Y));
        var across = way.X == 0 ? Vector2.UnitX : Vector2.UnitY;

        // The ground is 3 narrower than the rails and has the same middle, which leaves 1.5 of
        // rail on either side.
        var edge = Line(Rail, drop: 3);
        var rails = Line(Rail, drop: 0);
        var ground = Line(Rail - 3, drop: 0);
        var steps = ui.Add<Picture>("Steps").At(middle.X, middle.Y);
        steps.Source = Resources.Load<VectorPicture>("pictures/word-trail/steps");
        steps.Transform.SizeDelta = new Vector2(20, 10);
        // Atan2 gives radians, turned into degrees here: 0 to the right, 180 to the left, 90
        // upwards.
        steps.Transform.Angles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        return [(edge, WordTrailCard.Tint.Edge), (rails, WordTrailCard.Tint.Light), (ground, WordTrailCard.Tint.Face), (steps, WordTrailCard.Tint.Light)];

        Shape Line(float width, float drop)
        {
            var size = along + across * width;
            return ui.Form(Color.White, size.X, size.Y).At(middle.X, middle.Y - drop);
        }
    }

    static WordTrailCard AddStop(Ui ui, Vector2 place, IEnumerable<(Graphic Part, WordTrailCard.Tint Tint)> way)
    {
        var card = AddCard(ui, place, new Vector2(54, 56), radius: 15, depth: 4, check: 32, way);
        AddReward(card, x: 0, iconY: 6, iconSize: 33, amountY: -19);
        return card;
    }

    static WordTrailCard AddSummit(Ui ui, IEnumerable<(Graphic Part, WordTrailCard.Tint Tint)> way)
    {
        var card = AddCard(ui, Summit, new Vector2(182, 66), radius: 18, depth: 5, check: 42, way);
        for (var i = 0; i < WordTrailStageConfig.SummitRewards; i++)
            AddReward(card, (i - 1) * 56, iconY: 7, iconSize: 40, amountY: -23);
        return card;
    }

    static WordTrailCard AddCard(
        Ui ui, Vector2 place, Vector2 size, float radius, float depth, float check, IEnumerable<(Graphic Part, WordTrailCard.Tint Tint)> way)
    {
        var card = ui.Add<WordTrailCard>().At(place.X, place.Y);
        card.Tile = ui.In(card).Paper(size.X, size.Y, radius, depth);
        card.Add(card.Tile.Edge, WordTrailCard.Tint.Edge);
        card.Add(card.Tile.Face, WordTrailCard.Tint.Face);
        foreach (var (part, tint) in way)
            card.Add(part, tint);
        card.ClaimedIcon = ui.In(card.Tile).Icon(Icons.Check, check);
        return card;
    }

    static void AddReward(WordTrailCard card, float x, float iconY, float iconSize, float amountY)
    {
        var ui = new Ui(card.Tile.Object);
        var item = ui.Add<RewardItem>("Reward").At(x, 0);
        item.Group = item.Add<Group>();
        ui = ui.In(item);
        item.IconImage = ui.Icon(Icons.Coin, iconSize).At(0, iconY);
        var amount = ui.Note().At(0, amountY);
        item.AmountText = amount.Label;
        item.ProjectileTemplate = RewardItemTemplate.Projectile;
        item.ProjectilesHolder = ui.Inside("Projectiles").Parent.Transform;
        item.ProjectilesHolder.AnchoredPosition = new Vector2(0, iconY);
        // Both lists grow together, so that one index means the same reward in RewardItems and
        // Amounts.
        card.RewardItems = [.. card.RewardItems, item];
        card.Amounts = [.. card.Amounts, amount.Add<Group>()];
    }
}
