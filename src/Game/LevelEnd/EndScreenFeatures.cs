using System;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Play;
using Velk.Economy.Offers.Club;

namespace Velk.LevelEnd;

/// <summary>What stands on the end screen of a level, in the order in which it comes. One line a feature.</summary>
static class EndScreenFeatures
{
    public static readonly Type[] All =
    [
        typeof(EndGameButtonsInstaller),
        typeof(DoubleEdgedButtonHolderInstaller),
        typeof(HomeButtonInstaller),
        typeof(CongratulationsInstaller),
        typeof(NextVoyageInstaller),
        typeof(PlayButtonInstaller),
        typeof(VelkClubMenuInstaller),
    ];
}
