namespace Tervin.Quassel.Native;

/// <summary>Serves platforms without a game centre.</summary>
sealed class GameCenterManagerPlaceholder : BaseGameCenterManager;
