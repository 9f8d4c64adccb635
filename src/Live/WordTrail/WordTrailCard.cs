using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;

namespace Velk.WordTrail;

/// <summary>A stop on the trail with its rewards, and the way that leads to it. Both are rose while it lies ahead, and green from then on.</summary>
public sealed class WordTrailCard : Component
{
    const float RevealStartScale = 0.5f;
    const double AmountFade = 0.15;
    const float Stone = 36;

    readonly List<(Graphic Part, Tint Tint)> _parts = [];
    Sequence? _reveal;

    /// <summary>Which of the three inks of a stop a part is printed in.</summary>
    internal enum Tint
    {
        Light,
        Face,
        Edge,
    }

    internal Block Tile { get; set; } = null!;

    /// <summary>Takes the place of the rewards when they were taken.</summary>
    internal Picture ClaimedIcon { get; set; } = null!;

    /// <summary>The slip with the amount below each reward.</summary>
    internal IReadOnlyList<Group> Amounts { get; set; } = [];

    public IReadOnlyList<RewardItem> RewardItems { get; internal set; } = [];

    /// <summary>A shorter trail does not stop here: only a bare stone of the way is left.</summary>
    public void ShowStone()
    {
        Bind([]);
        ClaimedIcon.Object.Active = false;
        Tile.Transform.SizeDelta = new Vector2(Stone);
    }

    /// <summary>Shows what lies here; more than there is room for is given all the same.</summary>
    public void Bind(IReadOnlyList<RewardItemData> rewards)
    {
        for (var i = 0; i < RewardItems.Count; i++)
        {
            var item = RewardItems[i];
            item.Object.Active = i < rewards.Count;
            if (i >= rewards.Count)
                continue;
            item.FillData(rewards[i], null, null);
            item.RestoreVisual();
            item.IconImage.Source = rewards[i].RewardData!.Piece;
            Amounts[i].Alpha = 1;
        }
    }

    public void SetState(bool claimed, bool completed)
    {
        _reveal?.Kill();
        var tone = completed ? WordTrailTone.Complete : WordTrailTone.Incomplete;
        foreach (var (part, tint) in _parts)
            part.Color = tint switch { Tint.Light => tone.Light, Tint.Face => tone.Face, _ => tone.Edge };
        Tile.Face.Stroke = new Stroke(tone.Light, 1, 3.4f);
        ClaimedIcon.Source = Icons.Load(Icons.Check, tone.Light, tone.Edge);
        ClaimedIcon.Object.Active = claimed;
        ClaimedIcon.Transform.Scale = Vector3.One;
        ClaimedIcon.Color = Color.White;
        foreach (var item in RewardItems)
            item.Group.Alpha = claimed ? 0 : 1;
    }

    /// <summary>A reward leaves after a moment, and its amount with it.</summary>
    public void FadeAmount(int index, double delay) => Amounts[index].FadeTo(0, AmountFade).After(delay);

    /// <summary>The check mark pops in.</summary>
    public void PlayCompletedReveal(double delay, double duration)
    {
        _reveal?.Kill();
        ClaimedIcon.Object.Active = true;
        ClaimedIcon.Color = Color.White.WithAlpha(0);
        _reveal = Tweens.Sequence()
            .Insert(delay, ClaimedIcon.Transform.ScaleTo(1, duration).From(new Vector3(RevealStartScale, RevealStartScale, 1)).With(Eases.OutBack))
            .Insert(delay, ClaimedIcon.FadeTo(1, 0.6 * duration));
        _reveal.TiedTo(Object);
    }

    internal void Add(Graphic part, Tint tint) => _parts.Add((part, tint));
}

/// <summary>The inks of a stop.</summary>
sealed record WordTrailTone(Color Light, Color Face, Color Edge)
{
    public static readonly WordTrailTone Incomplete = new(Color.Hex("FFB3CE"), Color.Hex("C29F9A"), Color.Hex("793B51"));
    public static readonly WordTrailTone Complete = new(Color.Hex("82FF91"), Color.Hex("87CE9F"), Color.Hex("2E5A40"));
}
