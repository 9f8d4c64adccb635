using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>An installer with a setting: how long a round lasts.</summary>
public sealed class ExampleRoundInstaller : ScriptableObjectInstaller
{
    public int Seconds { get; init; }

    public override void Install(Context context)
    {
        context.RegisterEvent<WordFoundEvent>();
        context.RegisterTimer<RoundTimer>();
        context.RegisterStream<RoundOverStream>();

        // Where views come from: one made for each opening, and rows that are used again and again.
        context.RegisterFactory(ExampleTemplates.Board).To<IViewSource<BoardView>>();
        context.RegisterFactory(ExampleTemplates.Popup).To<IViewSource<PopupView>>();
        context.RegisterPool(ExampleTemplates.Row).WithMinimumCount(WordList.Length);

        // Two services of one class, told apart by name. They wait until someone asks for them; the others begin at once.
        context.Register<PopupController>("result").FromNew();
        context.Register<PopupController>("record").FromNew();
        context.Register<BoardController>().FromNew().NonLazy();
        context.Register<WordList>().FromNew().NonLazy();
        context.Register<Round>().FromNew().WithArguments(Seconds).NonLazy();
    }
}
