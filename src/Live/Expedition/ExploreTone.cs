using Tervin.Engine;

namespace Velk.Expedition;

/// <summary>The colours of a country's card.</summary>
sealed record ExploreTone(Color Face, Color Edge, Color Pane, Color PaneFoot)
{
    static readonly ExploreTone[] All =
    [
        new(Color.Hex("4F7CD4"), Color.Hex("283E6A"), Color.Hex("F7FAFF"), Color.Hex("F2F7FF")),
        new(Color.Hex("40AB63"), Color.Hex("205632"), Color.Hex("F7FFFA"), Color.Hex("F2FFF6")),
        new(Color.Hex("E9DCC0"), Color.Hex("CDBB93"), Color.White, Color.White),
    ];

    public Color Pressed { get; } = Color.Lerp(Face, Edge, 0.2f);

    /// <summary>A lighter tone, for fine lines on the pane.</summary>
    public Color Light(float share) => Color.Lerp(Face, Color.White, share);

    public static ExploreTone Of(ExploreCardState state) => All[(int)state];
}
