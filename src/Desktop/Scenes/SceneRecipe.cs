using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.General;

namespace Velk.Desktop.Scenes;

/// <summary>What all scenes have in common: one context with a canvas, filled by its own installers and then by those that the features bring to the place.</summary>
static class SceneRecipe
{
    public static SceneDefinition Create(string name, BoundContext above, Type[] own, Func<Feature, IEnumerable<Type>>? place = null)
    {
        var template = new Template<Context>($"{name}Context", (context, _) =>
        {
            context.HasViewer = true;
            context.ViewerProperties = new ViewerProperties { sortingOrder = DrawingOrders.Scene };
            context.Installers.AddRange(own);
            if (place != null)
                context.Installers.AddRange(Features.InstallersFor(place));
        });
        return new SceneDefinition(name, scene =>
        {
            var creator = scene.Add("Contexts").Add<SceneContextCreator>();
            creator.boundContext = above;
            creator.contextPrefab = template;
        });
    }
}
