namespace Tervin.Quassel.Native;

/// <summary>How signing in to the platform's game centre ended.</summary>
public enum GameCenterAuthResult
{
    AlreadyAuthenticated = 0,
    Success = 1,
    Fail = -1,
}
