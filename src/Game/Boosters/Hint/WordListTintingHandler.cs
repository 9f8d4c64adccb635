using Tervin.Palvo.ServiceLocator;
using Velk.Board.WordList;

namespace Velk.Boosters;

/// <summary>Colours the words of the list that hints belong to.</summary>
public sealed class WordListTintingHandler : IInitializable, IDismissible
{
    [Resolve(false)] readonly IWordListController? _wordList;

    public void Initialize() => this.FollowEvent<HintWordTintEvent>(Tint);

    public void Dismiss() => this.UnfollowEvent<HintWordTintEvent>(Tint);

    void Tint(HintWordTintEvent tint) => _wordList?.TintWord(tint.Word, tint.Color);
}
