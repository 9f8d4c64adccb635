using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    /// <summary>Offers the marked members of every living object again, now that someone may see them.</summary>
    public static void AdjustAllAdminAttributes()
    {
        foreach (var context in ActiveContexts.ToArray())
        {
            var components = context.Object.AllInChildren<Component>(includeInactive: true);
            foreach (var item in context._serviceLocator!.GetServiceInstances().Union(components, ReferenceEqualityComparer.Instance))
                context.FulfillAdminDependencies(item!);
        }
    }

    /// <summary>Gives an object the services that its fields ask for, and then lets it begin.</summary>
    internal void FulfillDependencies(object obj)
    {
        foreach (var model in TypeInfoExtensions.GetResolutionModels(obj.GetType()))
            model.Fill(obj, this);
        FulfillAdminDependencies(obj);
        if (obj is IInitializable initializable)
            Initialize(initializable);
    }

    void Initialize(IInitializable obj)
    {
        TempDependentObjects[obj] = this;
        try
        {
            obj.Initialize();
        }
        catch (Exception exception)
        {
            SafeListenerExtensions.OnCatch(exception, obj, nameof(IInitializable.Initialize));
        }
        finally
        {
            TempDependentObjects.Remove(obj);
        }
    }

    void FulfillAdminDependencies(object obj)
    {
        // Looking for marks costs more than all the rest; players never see them.
        if (!SuperUser.IsActive())
        {
            PalvoAdminLateRegistry.AddAdminListener();
            return;
        }

        var values = TypeInfoExtensions.GetAdminValueMembers(obj.GetType());
        var methods = TypeInfoExtensions.GetAdminMethods(obj.GetType());
        foreach (var (member, mark) in values)
            AdminValueRegistry.RegisterMember(member, mark.Path, mark.Choices, obj, this);
        foreach (var (method, mark) in methods)
            AdminMethodRegistry.RegisterMethod(obj, method, mark.Path, this, mark.Arguments);
        if (values.Length + methods.Length > 0)
            OnContextChange.SafeInvoke(this);
    }
}
