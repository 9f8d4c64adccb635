using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>How each status looks and what it is called.</summary>
static class VoyageLook
{
    static readonly string[] Seals = [Icons.StatusBronze, Icons.StatusSilver, Icons.StatusGold, Icons.StatusDiamond];
    static readonly string[] Names = ["StatusBronzeText", "StatusSilverText", "StatusGoldText", "StatusDiamondText"];

    /// <summary>A dark tone of each metal, for its name.</summary>
    static readonly Color[] Inks = [Color.Hex("74431F"), Color.Hex("46596A"), Color.Hex("774508"), Color.Hex("1B576C")];

    static readonly VoyageBarPalette[] Bars =
    [
        new(Color.Hex("C98A5A"), Color.Hex("F0C29C")), new(Color.Hex("BAC8CF"), Color.White),
        new(Color.Hex("F3B53D"), Color.Hex("FFE9A8")), new(Color.Hex("8FD3E0"), Color.White),
    ];

    public static string Seal(this VoyageStatus status) => Seals[(int)status];

    public static string Name(this VoyageStatus status) => Localization.GetText(Names[(int)status]);

    public static Color Ink(this VoyageStatus status) => Inks[(int)status];

    public static VoyageBarPalette Bar(this VoyageStatus status) => Bars[(int)status];
}

/// <summary>The metal of a progress bar, and the light on it.</summary>
readonly record struct VoyageBarPalette(Color Face, Color Light);
