/*
 * Keeps two marks for each tutorial in one domain of the stored data: the bare key for completed
 * and the key with a suffix for started, as in "coins" and "coins-started"; a mark that was not
 * set reads as false.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Tutorials;

public sealed class TutorialPersistence : ITutorialPersistence
{
    internal const string DOMAIN = "Tutorial";
    const string STARTED_SUFFIX = "-started";

    [Resolve] readonly PersistentDataManager _persistentData = null!;

    public bool IsCompleted(string key) => _persistentData.Get(key, DOMAIN, false);

    public void MarkCompleted(string key) => _persistentData.Set(key, DOMAIN, true);

    public void MarkStarted(string key) => _persistentData.Set(key + STARTED_SUFFIX, DOMAIN, true);

    public bool WasStarted(string key) => _persistentData.Get(key + STARTED_SUFFIX, DOMAIN, false);
}
