using Tervin.Quassel.Core;

namespace Tervin.Trellan.General;

/// <summary>The player's saved state, as a service that can be replaced by another store.</summary>
public class PersistentDataManager
{
    public virtual T? Get<T>(string key, string? domain, T? defaultValue) => PersistentData.Get(key, defaultValue, domain);

    public virtual bool TryGet<T>(string key, string? domain, out T? value) => PersistentData.TryGet(key, out value, domain);

    /// <summary>Keeps a value; none deletes the key.</summary>
    public virtual void Set<T>(string key, string? domain, T? value) => PersistentData.Set(key, value, domain);

    public virtual bool Has(string key, string? domain) => PersistentData.Has(key, domain);

    public virtual void Delete(string key, string? domain) => PersistentData.Delete(key, domain);

    public virtual void DeleteDomain(string? domain) => PersistentData.DeleteDomain(domain);
}
