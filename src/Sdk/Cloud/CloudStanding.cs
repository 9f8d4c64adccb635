namespace Tervin.Quassel.Tools;

/// <summary>What a run knows of the player's other devices, and so whether anything from here may go to them.</summary>
enum CloudStanding
{
    /// <summary>No copy is kept at all.</summary>
    Off,

    /// <summary>Nothing is known: nobody has asked yet, or nobody has answered.</summary>
    Unknown,

    /// <summary>An answer is still to come. Once the game has begun, it no longer changes the data here.</summary>
    Asked,

    /// <summary>What the others have saved is here: whatever changes now goes to them.</summary>
    InStep,

    /// <summary>Another device has saved something that this run began without. Nothing of it reaches the others until the program has started again.</summary>
    Overtaken,

    /// <summary>A newer version of the game has saved: its data are left alone until this one is renewed, too.</summary>
    Outdated,

    /// <summary>The player wants to be forgotten.</summary>
    Forgotten,
}
