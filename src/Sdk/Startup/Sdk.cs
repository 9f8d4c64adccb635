/*
 * Registers the SDK's start-up stages with a program, in the order they must run; LoadTimer is
 * added first and last, so that it spans all the stages between.
 */
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData.Internal;

namespace Tervin.Quassel;

/// <summary>Makes the SDK a part of a program.</summary>
public static class Sdk
{
    public static void AddTo(AppDefinition program)
    {
        program.BeforeFirstPicture.Add(LoadTimer.Start);
        program.BeforeFirstPicture.Add(Initializer.SplashInitializeSystems);
        program.BeforeFirstScene.Add(Initializer.EarlyInitializeSystems);
        program.AfterFirstScene.Add(Initializer.LateInitializeSystems);
        program.AfterFirstScene.Add(LoadTimer.Stop);
    }
}
