/*
 * Ties the moments of a level to sound paths and offers a play method for each. The table goes to
 * the base constructor and the methods only pass their key to Play, so a new sound needs an enum
 * member, a table entry and a method.
 */
using Tervin.Trellan.Audio;

namespace Velk.Board.Session;

public enum LevelFlowAudioKey
{
    GameStart,
    GameWin,
    FireworksEachFire,
    FireworksEachHit,
}

/// <summary>What the beginning and the end of a level sound like.</summary>
public sealed class LevelFlowAudioSource() : BaseAudioSource<LevelFlowAudioKey>(new()
{
    [LevelFlowAudioKey.GameStart] = new("sounds/level/start"),
    [LevelFlowAudioKey.GameWin] = new("sounds/level/complete"),
    [LevelFlowAudioKey.FireworksEachFire] = new("sounds/boosters/firework-up"),
    [LevelFlowAudioKey.FireworksEachHit] = new("sounds/boosters/firework-hit"),
})
{
    public void PlayGameStart() => Play(LevelFlowAudioKey.GameStart);

    public void PlayGameWin() => Play(LevelFlowAudioKey.GameWin);

    public void PlayFireworksEachFire() => Play(LevelFlowAudioKey.FireworksEachFire);

    public void PlayFireworksEachHit() => Play(LevelFlowAudioKey.FireworksEachHit);
}
