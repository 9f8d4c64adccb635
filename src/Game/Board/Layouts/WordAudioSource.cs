/*
 * Ties each key of the word sounds to a sound path and plays it through the base class. The table
 * passed to the base constructor has one entry for each enum key, and each key has its own play
 * method, so a new sound needs all three: key, entry and method.
 */
using Tervin.Trellan.Audio;

namespace Velk.Board.Layouts;

public enum WordAudioKey
{
    WordFound,
    WordFoundAnimationDone,
    WordSame,
    WordWrong,
    WordExtra,
    LetterPlace,
}

/// <summary>What words sound like: found, landed, found again, none, and one more than was asked for.</summary>
public sealed class WordAudioSource() : BaseAudioSource<WordAudioKey>(new()
{
    [WordAudioKey.WordFound] = new("sounds/board/word-found") { Takes = 4 },
    [WordAudioKey.WordFoundAnimationDone] = new("sounds/board/word-landed"),
    [WordAudioKey.WordSame] = new("sounds/board/word-again"),
    [WordAudioKey.WordWrong] = new("sounds/board/word-wrong"),
    [WordAudioKey.WordExtra] = new("sounds/board/word-extra"),
    [WordAudioKey.LetterPlace] = new("sounds/board/letter-placed"),
})
{
    public void PlayWordFound() => Play(WordAudioKey.WordFound);

    public void PlayWordFoundAnimationDone() => Play(WordAudioKey.WordFoundAnimationDone);

    public void PlayWordSame() => Play(WordAudioKey.WordSame);

    public void PlayWordWrong() => Play(WordAudioKey.WordWrong);

    public void PlayWordExtra() => Play(WordAudioKey.WordExtra);

    public void PlayLetterPlace() => Play(WordAudioKey.LetterPlace);
}
