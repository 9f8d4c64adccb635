/*
 * Loads the scenes of the composed program one after another and has their contexts create their
 * services, to find dependencies that cannot be resolved. FindProblems gathers the messages from
 * creation and from the lazy fields, and the test fails with the whole list at once.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

using Lazy = Tervin.Palvo.ServiceLocator.Lazy;

public sealed class CompositionTests
{
    [Fact]
    public void Every_service_of_every_context_finds_what_it_needs()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);
        var problems = new List<string>();

        foreach (var scene in Scenes.All)
        {
            Scenes.Load(scene.Name);
            program.Host.Frames(2);
            // Kept roots outlive a scene change, so their contexts are checked again with each
            // scene. Inactive objects are included.
            foreach (var context in Scenes.Kept.Roots.Concat(Scenes.Active.Roots).SelectMany(static root => root.AllInChildren<Context>(includeInactive: true)))
                problems.AddRange(FindProblems(context).Select(problem => $"{scene.Name}: {problem}"));
        }

        Assert.True(problems.Count == 0, string.Join('\n', problems.Distinct()));
    }

    static IEnumerable<string> FindProblems(Context context)
    {
        IReadOnlyList<object> services = [];
        // If creation throws, services stays empty and the loop below adds nothing to this one
        // message.
        if (Record.Exception(() => services = context.CreateAllServices()) is { } missing)
            yield return missing.Message;
        foreach (var service in services)
        {
            foreach (var lazy in LazyServicesOf(service))
            {
                // Invoke wraps what the called method throws, so the useful message is in the
                // inner exception.
                if (Record.Exception(lazy) is { } error)
                    yield return (error.InnerException ?? error).Message;
            }
        }
    }

    // These are looked for at their first use, which may be weeks away.
    static IEnumerable<Action> LazyServicesOf(object service)
    {
        // Reflection does not return the private fields of base classes, so each type in the chain
        // is asked for those it declares itself.
        for (var type = service.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            {
                if (field.GetCustomAttribute<ResolveAttribute>() is { } mark && field.GetValue(service) is Lazy lazy)
                    yield return () => lazy.GetType().GetMethod("GetValue")!.Invoke(lazy, [mark.ThrowIfNotFound]);
            }
        }
    }
}
