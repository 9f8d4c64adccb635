using System;
using System.Collections.Generic;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization.Internal.Max;

/// <summary>Names the class that speaks to the ad network. Where there is none, the test network answers.</summary>
abstract class BaseAssemblyLocator : PlatformLocator
{
    protected virtual Type MaxInterpreter => typeof(MaxInterpreterLocal);

    protected sealed override Dictionary<Type, Type> ServiceTypes => new() { [typeof(BaseMaxInterpreter)] = MaxInterpreter };
}
