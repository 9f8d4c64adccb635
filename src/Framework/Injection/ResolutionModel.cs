using System.Reflection;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>One marked field of a class and how it is filled.</summary>
sealed class ResolutionModel
{
    readonly FieldInfo _field;
    readonly ServiceType _key;
    readonly bool _throwIfNotFound;
    readonly ConstructorInvoker? _lazy;

    public ResolutionModel(FieldInfo field, ResolveAttribute mark)
    {
        _field = field;
        _key = new ServiceType(field.FieldType, mark.Id);
        _throwIfNotFound = mark.ThrowIfNotFound;
        if (field.FieldType.IsSubclassOf(typeof(Lazy)))
            _lazy = ConstructorInvoker.Create(field.FieldType.GetConstructors(BindingFlags.Instance | BindingFlags.NonPublic)[0]);
    }

    // Most classes are filled once in a run. Compiling a setter for a field costs as much as setting it ten thousand times.
    public void Fill(object target, Context context) => _field.SetValue(
        target,
        _lazy != null ? _lazy.Invoke(context, target.GetType(), _key.Id) : context.Resolve(_key, target.GetType(), _throwIfNotFound));
}
