using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;

namespace Velk.Progression.Voyage;

/// <summary>Counts the points of a level in the menu, when somebody left it during the celebration.</summary>
public sealed class LatePoints : IInitializable, IDismissible
{
    [Resolve] readonly ImmediateInventory _earned = null!;
    [Resolve] readonly FinalInventory _seen = null!;

    public void Initialize() => this.FollowStream<SceneLoadingStream>(Deliver, SceneLoadingStream.Order.SceneReady);

    public void Dismiss() => this.UnfollowStream<SceneLoadingStream>(Deliver);

    void Deliver(SceneLoadingStream stream)
    {
        _earned.TransferAll<VoyageInventoryItem>().To(_seen);
        stream.End();
    }
}

/// <summary>Binds what the voyage does in the menu.</summary>
public sealed class VoyageMenuInstaller : Installer
{
    public override void Install(Context context) => context.Register<LatePoints>().FromNew().NonLazy();
}
