using System;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// What answers for one kind of ad: the network's own controller, once made and then kept, or a placeholder that says why there are no
/// ads.
/// </summary>
sealed class AdSlot<TContract, TController, TPlaceholder>
    where TContract : class
    where TController : class, TContract, INetworkAd
    where TPlaceholder : class, TContract, new()
{
    TController? _stored;

    public TContract Active { get; private set; } = new TPlaceholder();

    /// <summary>Puts something in place; the controller rests while something else stands there.</summary>
    public void Set(TContract component)
    {
        if (_stored == null)
            _stored = component as TController;
        else if (Active == _stored && component != _stored)
            _stored.Deactivate();
        else if (Active != _stored && component == _stored)
            _stored.Activate();
        Active = component;
    }

    /// <param name="install">Lets the network install its controller, if it has one for this.</param>
    public void Activate(Func<bool> install)
    {
        if (_stored != null)
        {
            Set(_stored);
            _stored.RefreshAdUnitIds();
        }
        else if (install())
        {
            _stored?.Initialize();
        }
        else
        {
            Choose<TPlaceholder>();
        }
    }

    /// <summary>Puts a placeholder in place, unless one of the kind stands there.</summary>
    public void Choose<T>() where T : class, TContract, new()
    {
        if (Active.GetType() != typeof(T))
            Set(new T());
    }

    public void Deactivate()
    {
        if (_stored != null && Active == _stored)
            Set(new TPlaceholder());
    }
}
