using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Lets the player hand something on to others.</summary>
public static class SocialMediaManager
{
    static BaseSocialMediaManager? _instance;

    static SocialMediaManager() => App.Ended += static () => _instance = null;

    static BaseSocialMediaManager Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseSocialMediaManager>();

    public static void Share(string text) => Instance.Share(text);

    /// <param name="image">A PNG file.</param>
    /// <param name="imageName">Its name among the player's pictures; one name is saved only once a run.</param>
    public static void Share(byte[] image, string imageName) => Instance.Share(image, imageName);
}
