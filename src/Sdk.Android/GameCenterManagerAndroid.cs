namespace Tervin.Quassel.Native;

/// <summary>A phone's games service signs in by itself, when the player's data are asked for.</summary>
sealed class GameCenterManagerAndroid : BaseGameCenterManager;
