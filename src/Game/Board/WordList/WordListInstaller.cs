using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Board.WordList;

/// <summary>The list of a regular level. It stands before the board does, which takes the room that is left.</summary>
public sealed class WordListInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<WordListViewController>().FromNew().To<IWordListController>().ToSelf().NonLazy();
        context.RegisterFactory<WordListView, WordListView.Factory>(WordListTemplates.List).To<IViewSource<WordListView>>();
        context.RegisterPool<WordListWordView, WordListWordView.Pool>(WordListTemplates.Word);
    }
}
