using System;
using System.Collections.Generic;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Names the class behind each service that depends on the platform; what a platform lacks, a placeholder answers.</summary>
abstract class BaseAssemblyLocator
{
    Dictionary<Type, Type> _serviceTypes = [];

    protected virtual Type Log => typeof(LogPlaceholder);

    protected virtual Type MonoManager => typeof(MonoManagerPlaceholder);

    public void Init() => _serviceTypes = new Dictionary<Type, Type>
    {
        [typeof(BaseLog)] = Log,
        [typeof(BaseMonoManager)] = MonoManager,
    };

    public Type GetServiceType(Type baseType) => _serviceTypes[baseType];
}
