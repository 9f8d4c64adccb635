namespace Tervin.Trellan.General.LanguageSelection;

public enum LanguageSelectionMode
{
    /// <summary>The player is asked before the first level.</summary>
    FirstLaunch = 0,

    FromSettings = 1,
}
