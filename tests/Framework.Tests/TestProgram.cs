/*
 * Builds a headless program around install steps given by a test, one each for the bootstrap,
 * project and scene contexts. Define turns the steps into context templates, registers two of them
 * as resources and then has the root contexts loaded, all before the first scene. The scene step
 * goes into the scene "First" instead, while "Second" stays empty so that a test can leave
 * everything behind.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Tests.Framework;

/// <summary>A headless program whose contexts are filled by the test.</summary>
sealed class TestProgram(
    Action<Context>? bootstrap = null,
    Action<Context>? project = null,
    Action<Context>? scene = null,
    bool isDevelopment = false,
    bool asksEarly = false)
    : HeadlessProgram(Define(bootstrap, project, scene, asksEarly), new AppOptions { IsDevelopment = isDevelopment })
{
    // Nothing is installed at this point. Each step is wrapped in an installer and added to the
    // context's list, and a null step is skipped, so callers may pass their optional arguments
    // straight on.
    public static Template<Context> ContextTemplate(string name, params IEnumerable<Action<Context>?> installs) => new(name, (context, _) =>
    {
        foreach (var install in installs)
        {
            if (install != null)
                context.ScriptableObjectInstallers.Add(new InlineInstaller(install));
        }
    });

    static AppDefinition Define(Action<Context>? bootstrap, Action<Context>? project, Action<Context>? scene, bool asksEarly)
    {
        var definition = new AppDefinition
        {
            Scenes =
            [
                new SceneDefinition("First", root =>
                {
                    // Added ahead of the context creator, so that the reader asks while the
                    // creator does not exist yet.
                    if (asksEarly)
                        root.Add("Early").Add<EarlyReader>();
                    AddContext(root, scene);
                }),
                new SceneDefinition("Second", static _ => { }),
            ],
        };
        definition.BeforeFirstScene.Add(() =>
        {
            Resources.Register("BootstrapContext", ContextTemplate("BootstrapContext", bootstrap));
            Resources.Register("ProjectContext", ContextTemplate("ProjectContext", project));
        });
        // Has to follow the step above, which registers the templates that the contexts are made
        // from.
        definition.BeforeFirstScene.Add(RootContextCreator.LoadContexts);
        return definition;
    }

    static void AddContext(Scene scene, Action<Context>? install)
    {
        // Without a scene step the scene gets no creator, and so no context of its own.
        if (install != null)
            scene.Add("Contexts").Add<SceneContextCreator>().contextPrefab = ContextTemplate("SceneContext", install);
    }

    /// <summary>Asks for the scene's context before its creator is there, as any component of a scene may.</summary>
    sealed class EarlyReader : Component
    {
        /// <summary>
        /// The value is thrown away; reading the property is what matters.
        /// </summary>
        protected override void OnCreated() => _ = SceneContextCreator.sceneContext;
    }

    sealed class InlineInstaller(Action<Context> install) : ScriptableObjectInstaller
    {
        public override void Install(Context context) => install(context);
    }
}
