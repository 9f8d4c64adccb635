using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Startup;

namespace Velk.Gallery;

/// <summary>Gives a specimen what the whole program offers: sounds, settings, texts and the order of popups.</summary>
static class ProgramServices
{
    static readonly Type[] Common = [typeof(BootstrapTrellanInstaller), typeof(SettingsInstaller), typeof(AudioInstaller), typeof(HapticsInstaller)];

    /// <summary>Makes them together with those that the specimen is about, which also begins to play when they stand.</summary>
    public static void Open(ScriptableObjectInstaller specimen, params Type[] installers)
    {
        var context = new Template<Context>("Services", (context, _) =>
        {
            context.HasViewer = true;
            context.ViewerProperties = new ViewerProperties { sortingOrder = 1 };
            context.Installers.AddRange([.. Common, .. installers]);
            context.ScriptableObjectInstallers.Add(specimen);
        });
        new Template<SceneContextCreator>("Contexts", (creator, _) =>
        {
            creator.boundContext = BoundContext.None;
            creator.contextPrefab = context;
        }).Instantiate();
    }
}
