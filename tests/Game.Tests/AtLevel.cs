/*
 * Gives tests a fixed player level, with no saved progress behind it.
 */
using Tervin.Trellan.Progress;

namespace Velk.Tests.Game;

sealed record AtLevel(int CurrentLevel) : IPlayerLevel;
