using System;

namespace Tervin.Quassel.Native;

abstract class BaseInAppRating
{
    public abstract void Request(Action<bool>? callback);
}
