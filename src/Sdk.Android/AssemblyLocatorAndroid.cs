using System;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Names the classes that ask a phone; where there is none yet, the placeholder stays.</summary>
sealed class AssemblyLocatorAndroid : BaseAssemblyLocator
{
    protected override Type DeviceClassifier => typeof(DeviceClassifierAndroid);

    protected override Type NativeData => typeof(NativeDataAndroid);

    protected override Type NativeGallery => typeof(NativeGalleryAndroid);

    protected override Type PreciseLocale => typeof(PreciseLocaleAndroid);
}
