/*
 * Searches the assemblies of three known types by reflection for concrete classes that derive from
 * BaseAudioSource<>, and asks an instance of each for the data of every value of its key enum.
 * MissingIn yields the keys without data as "type.key", so a failing test names them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Tervin.Trellan.Audio;
using Velk.Fade;
using Velk.Modes.Daily;
using Xunit;

namespace Velk.Tests.Game;

public sealed class SoundTableTests
{
    [Fact]
    public void Every_key_that_a_feature_can_play_has_its_sound()
    {
        using var program = new HeadlessProgram();
        var tables = new[] { typeof(UIAudioSource), typeof(DailyPuzzleData), typeof(FadeView) }
            .SelectMany(static known => known.Assembly.GetTypes())
            .Where(static type => !type.IsAbstract && TableOf(type) != null)
            .ToList();
        // Without this, a search that found no table at all would let the next assertion pass.
        Assert.NotEmpty(tables);

        Assert.Empty(tables.SelectMany(MissingIn));
    }

    static IEnumerable<string> MissingIn(Type type)
    {
        var table = TableOf(type)!;
        var find = table.GetMethod("TryGetData", BindingFlags.Instance | BindingFlags.NonPublic)!;
        var instance = Activator.CreateInstance(type);
        // The second argument is only a place for the data found; the returned bool alone decides.
        return Enum.GetValues(table.GenericTypeArguments[0]).Cast<object>()
            .Where(key => !(bool)find.Invoke(instance, [key, null])!)
            .Select(key => $"{type.Name}.{key}");
    }

    static Type? TableOf(Type? type)
    {
        while (type != null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(BaseAudioSource<>)))
            type = type.BaseType;
        return type;
    }
}
