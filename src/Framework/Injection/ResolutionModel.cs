using System;
using System.Reflection;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>One marked field of a class and how it is filled.</summary>
sealed class ResolutionModel
{
    readonly FieldInfo _field;
    readonly ServiceType _key;
    readonly bool _throwIfNotFound;
    readonly Type _serviceType;
    readonly ConstructorInvoker? _lazy;

    public ResolutionModel(FieldInfo field, ResolveAttribute mark)
    {
        _field = field;
        _key = new ServiceType(field.FieldType, mark.Id);
        _throwIfNotFound = mark.ThrowIfNotFound;
        _serviceType = field.FieldType;
        if (!field.FieldType.IsSubclassOf(typeof(Lazy)))
            return;
        _serviceType = field.FieldType.GetGenericArguments()[0];
        _lazy = ConstructorInvoker.Create(field.FieldType.GetConstructors(BindingFlags.Instance | BindingFlags.NonPublic)[0]);
    }

    // Most classes are filled once in a run. Compiling a setter for a field costs as much as setting it ten thousand times.
    public void Fill(object target, Context context) => _field.SetValue(
        target,
        _lazy != null ? _lazy.Invoke(context, target.GetType(), _key.Id) : context.Resolve(_key, target.GetType(), _throwIfNotFound));

    public bool Fits(object service) => _serviceType.IsInstanceOfType(service);

    /// <summary>Fills the field with a service that is at hand, without a context.</summary>
    public void Fill(object target, object service)
    {
        if (_lazy?.Invoke(null, target.GetType(), _key.Id) is Lazy lazy)
        {
            lazy.Settle(service);
            service = lazy;
        }
        _field.SetValue(target, service);
    }
}
