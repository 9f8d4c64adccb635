using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;

namespace Velk.Desktop.Scenes;

/// <summary>What all scenes have in common: one context with a canvas, filled by installers.</summary>
static class SceneRecipe
{
    public static SceneDefinition Create(string name, BoundContext above, params Type[] installers)
    {
        var template = new Template<Context>($"{name}Context", (context, _) =>
        {
            context.HasViewer = true;
            context.ViewerProperties = new ViewerProperties { sortingOrder = DrawingOrders.Scene };
            context.Installers.AddRange(installers);
        });
        return new SceneDefinition(name, scene =>
        {
            var creator = scene.Add("Contexts").Add<SceneContextCreator>();
            creator.boundContext = above;
            creator.contextPrefab = template;
        });
    }
}
