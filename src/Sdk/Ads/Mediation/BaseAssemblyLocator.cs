/*
 * Maps the contract BaseAmazonInterpreter to the class that a platform's locator names.
 */
using System;
using System.Collections.Generic;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization.Internal;

/// <summary>Names the classes that all ad networks use.</summary>
abstract class BaseAssemblyLocator : PlatformLocator
{
    protected virtual Type AmazonInterpreter => typeof(AmazonInterpreterPlaceholder);

    /// <summary>
    /// Sealed, so a platform changes the entry by overriding AmazonInterpreter; without that the
    /// placeholder serves.
    /// </summary>
    protected sealed override Dictionary<Type, Type> ServiceTypes => new() { [typeof(BaseAmazonInterpreter)] = AmazonInterpreter };
}
