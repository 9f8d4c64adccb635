using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Factory;

/// <summary>Makes sub-contexts while the program runs. Each starts at once; its owner does not see its services.</summary>
public abstract class ContextFactory : BaseObjectFactory<Context>
{
    internal HashSet<ServiceType> ExposedTypes { get; } = [];

    public override Context Spawn(Transform? parent = null)
    {
        var context = Create(parent);
        OwnerContext.LateRegisterContext(context);
        return context;
    }

    /// <summary>Also gives a window to the services that the sub-context exposes.</summary>
    public Context Spawn(Transform? parent, out ContextProxy proxy)
    {
        var context = Spawn(parent);
        proxy = new ContextProxy(context, ExposedTypes, GetType());
        return context;
    }

    private protected sealed override Context FromRoot(Component root) => (Context)root;
}
