using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;

namespace Velk.Profile;

/// <summary>The twelve portraits, and the one of those who have not chosen.</summary>
public sealed class AvatarProvider(VectorPicture? defaultAvatar)
{
    public const int AVATAR_COUNT = 12;

    const string Folder = "pictures/avatars/avatar-";

    static readonly Gender[] AvatarGenders = [.. Enumerable.Range(0, AVATAR_COUNT).Select(static key => key % 2 == 0 ? Gender.Female : Gender.Male)];

    readonly Dictionary<int, VectorPicture> _cache = [];

    [Resolve] UserProfile _profile = null!;

    public VectorPicture? GetAvatar(int key)
    {
        if (!IsKnown(key))
            return null;
        if (_cache.TryGetValue(key, out var known))
            return known;
        if (Resources.Load<VectorPicture>(Folder + key) is { } picture)
            return _cache[key] = picture;
        ConsoleLog.Error($"AvatarProvider: missing avatar resource for key {key}");
        return null;
    }

    /// <summary>The player's own portrait.</summary>
    public VectorPicture? GetCurrent() => _profile.HasAvatar ? GetAvatar(_profile.AvatarKey) : defaultAvatar;

    public VectorPicture? GetDefault() => defaultAvatar;

    public Gender GetAvatarGender(int key) => IsKnown(key) ? AvatarGenders[key] : Gender.Female;

    /// <summary>
    /// Gives an opponent a portrait: the same one whenever the same race is drawn, and each a different one as long as there are enough.
    /// </summary>
    /// <param name="gender">That of the opponent.</param>
    /// <param name="seed">That of the race.</param>
    /// <param name="index">The opponent's number.</param>
    /// <param name="excludeKey">The player's own portrait, or none.</param>
    public int GetBotAvatarKey(Gender gender, int seed, int index, int excludeKey)
    {
        var keys = Enumerable.Range(0, AVATAR_COUNT).Where(key => AvatarGenders[key] == gender && key != excludeKey).ToList();
        new PCGRandom(seed).Shuffle(keys);
        return keys[index % keys.Count];
    }

    public VectorPicture? GetBotAvatar(Gender gender, int seed, int index, int excludeKey) => GetAvatar(GetBotAvatarKey(gender, seed, index, excludeKey));

    /// <summary>Lets go of the portraits; those on the screen stay.</summary>
    public void ReleaseCache()
    {
        foreach (var key in _cache.Keys)
            Resources.Unload<VectorPicture>(Folder + key);
        _cache.Clear();
    }

    internal void SetDependenciesForTest(UserProfile profile) => _profile = profile;

    static bool IsKnown(int key)
    {
        if (key is >= 0 and < AVATAR_COUNT)
            return true;
        ConsoleLog.Error($"AvatarProvider: avatar key out of range: {key}");
        return false;
    }
}
