/*
 * Names the icons and loads their pictures from the content. The plain Load turns a name into a
 * resource path and picks the Arabic drawing where one is needed. The Load with two colours goes
 * through it as well, but recolours the icons listed in Signs and keeps each result in Inked, so
 * that a combination is recoloured once. Other icons come back from it in their own colours.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The icons by name, and how they are taken from the content.</summary>
public static class Icons
{
    /// <summary>
    /// Each value is the last part of a resource path, so it must match the picture's name in the
    /// content. A constant can be renamed freely, but a changed value needs a picture of that name.
    /// </summary>
    public const string AccountOff = "account-off";
    public const string Acorn = "acorn";
    public const string ArrowLeft = "arrow-left";
    public const string ArrowRight = "arrow-right";
    public const string Back = "back";
    public const string Backpack = "backpack";
    public const string Boat = "boat";
    public const string Butterfly = "butterfly";
    public const string ButterflyBlue = "butterfly-blue";
    public const string ButterflyGolden = "butterfly-golden";
    public const string ButterflyOrange = "butterfly-orange";
    public const string ButterflyPurple = "butterfly-purple";
    public const string Calendar = "calendar";
    public const string Cart = "cart";
    public const string Check = "check";
    public const string Clock = "clock";
    public const string Close = "close";
    public const string Clover = "clover";
    public const string Club = "club";
    public const string Coin = "coin";
    public const string CoinsChest = "coins-chest";
    public const string CoinsPile = "coins-pile";
    public const string Compass = "compass";
    public const string Crown = "crown";
    public const string Fireworks = "fireworks";
    public const string Flip = "flip";
    public const string Football = "football";
    public const string Gear = "gear";
    public const string GiftBox = "gift-box";
    public const string GiftBoxOpen = "gift-box-open";
    public const string Hand = "hand";
    public const string Heart = "heart";
    public const string Hint = "hint";
    public const string Home = "home";
    public const string Info = "info";
    public const string Language = "language";
    public const string Leaderboard = "leaderboard";
    public const string Level = "level";
    public const string Lightning = "lightning";
    public const string Lock = "lock";
    public const string Magnet = "magnet";
    public const string MagnetDown = "magnet-down";
    public const string Mail = "mail";
    public const string Map = "map";
    public const string Medal = "medal";
    public const string Mission = "mission";
    public const string MusicOff = "music-off";
    public const string MusicOn = "music-on";
    public const string NoAds = "no-ads";
    public const string Outside = "outside";
    public const string Pencil = "pencil";
    public const string Pin = "pin";
    public const string Play = "play";
    public const string Plus = "plus";
    public const string Pointer = "pointer";
    public const string Profile = "profile";
    public const string Quote = "quote";
    public const string Rocket = "rocket";
    public const string Share = "share";
    public const string Shell = "shell";
    public const string Signpost = "signpost";
    public const string Snowflake = "snowflake";
    public const string SoundOff = "sound-off";
    public const string SoundOn = "sound-on";
    public const string Stamp = "stamp";
    public const string Star = "star";
    public const string StarEmpty = "star-empty";
    public const string StatusBronze = "status-bronze";
    public const string StatusDiamond = "status-diamond";
    public const string StatusGold = "status-gold";
    public const string StatusSilver = "status-silver";
    public const string Suitcase = "suitcase";
    public const string Sun = "sun";
    public const string Trail = "trail";
    public const string Train = "train";
    public const string Trophy = "trophy";
    public const string VibrationOff = "vibration-off";
    public const string VibrationOn = "vibration-on";
    public const string Video = "video";
    public const string Warning = "warning";
    public const string Wheel = "wheel";
    public const string WheelGolden = "wheel-golden";
    public const string Whistle = "whistle";
    public const string WifiOff = "wifi-off";
    public const string Word = "word";
    public const string WordBank = "word-bank";
    public const string Xp = "xp";

    /// <summary>
    /// The two inks that Load looks for when it recolours a sign. A picture listed in Signs has to
    /// be drawn in exactly these, or its colours will not be exchanged.
    /// </summary>
    static readonly Color SignFace = Color.Hex("2A4357");
    static readonly Color SignEdge = Color.Hex("13222D");

    /// <summary>
    /// Membership decides whether a caller's inks count: Load(Gear, face, edge) gives a recoloured
    /// gear, while Load(Heart, face, edge) ignores both colours and gives the heart as it was
    /// drawn.
    /// </summary>
    static readonly HashSet<string> Signs =
    [
        Gear, Close, Back, ArrowLeft, ArrowRight, Plus,
        Check, Info, Share, Home, Play, SoundOn,
        SoundOff, MusicOn, MusicOff, VibrationOn, VibrationOff, WifiOff,
        Outside, Warning,
    ];

    /// <summary>Icons with letters on them: each has a second drawing, with Arabic ones.</summary>
    static readonly HashSet<string> Lettered = [Word, WordBank];

    /// <summary>
    /// Recoloured signs by icon, face and edge; entries stay as long as the program runs. The key
    /// leaves out the reading direction, which works because no icon is in both Signs and Lettered.
    /// A sign with letters on it would need the direction in its key too.
    /// </summary>
    static readonly Dictionary<(string, Color, Color), VectorPicture> Inked = [];

    /// <summary>Whether the icon is a plain sign in one ink, which coloured buttons print in their own.</summary>
    public static bool IsSign(string icon) => Signs.Contains(icon);

    /// <summary>
    /// On a screen read from the right, "word-bank" leads to pictures/icons/word-bank-arabic,
    /// elsewhere to pictures/icons/word-bank; "gear" has the same path on both. The direction is
    /// read at each call, so a picture that is already shown has to be loaded again after a change
    /// of language.
    /// </summary>
    public static VectorPicture? Load(string icon) =>
        Resources.Load<VectorPicture>($"pictures/icons/{icon}{(Screen.ReadsFromRight && Lettered.Contains(icon) ? "-arabic" : "")}");

    /// <summary>A sign in other inks; every other icon keeps its colours.</summary>
    public static VectorPicture? Load(string icon, Color face, Color edge)
    {
        if (!IsSign(icon))
            return Load(icon);
        if (Inked.TryGetValue((icon, face, edge), out var known))
            return known;
        // A picture that was not found is not remembered, so the next call looks for it again.
        if (Load(icon) is not { } picture)
            return null;
        // Stores the new picture and returns it in one step. Everyone who asks for the same icon
        // and inks shares this one object.
        return Inked[(icon, face, edge)] = picture.Recolour((SignFace, face), (SignEdge, edge));
    }
}
