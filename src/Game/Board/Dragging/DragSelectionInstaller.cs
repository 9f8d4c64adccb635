/*
 * Registers what drawing words needs: sound and haptics, word lookup, and the controller that uses
 * them.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Velk.Board.Matching;

namespace Velk.Board.Dragging;

public sealed class DragSelectionInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<DragSelectionAudioSource>().FromNew();
        context.Register<DragSelectionHapticSource>().FromNew();
        context.Register<WordValidator>().FromNew();
        context.Register<TriedWordsCache>().FromNew();
        context.Register<FoundWords>().FromNew();
        // The setting is read once, while installing, so a later change does not reach this
        // controller.
        context.Register<DragSelectionController>().FromNew()
            .WithArguments(RemoteConfigManager.GetBoolValue(RC.auto_submit_level_words, true)).NonLazy();
    }
}
