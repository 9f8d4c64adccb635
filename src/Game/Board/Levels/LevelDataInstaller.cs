/*
 * Registers the level loader, the session scope, the variant configuration and the filler for the
 * regular levels. The variants are worked out during Install and bound as a finished instance,
 * which the level loader then resolves to choose its folder.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Velk.Board.Filling;
using Velk.Board.Session;

namespace Velk.Board.Levels;

/// <summary>Makes a scene play the levels of the journey.</summary>
public sealed class LevelDataInstaller : Installer
{
    const string DefaultFiller = "placed_word_pool";

    public override void Install(Context context)
    {
        context.Register<LevelDataLoader>().FromNew().To<ILevelDataLoader>().ToSelf();
        context.Register<LevelSessionScope>().FromNew().To<ILevelSessionScope>();
        context.Register<LevelDataVariantConfig>().FromInstance(BuildVariants());
        context.Register<PowerupAvailability>().FromInstance(PowerupAvailability.AllEnabled());
        context.Register<WordsFoundRouting>().FromInstance(WordsFoundRouting.Shared());
        RegisterFiller(context);
    }

    /// <summary>Binds whatever fills the free cells, as the settings want it.</summary>
    public static void RegisterFiller(Context context)
    {
        // Any value other than "letter_weight", including an unknown one, selects the placed word
        // pool.
        if (RemoteConfigManager.GetStringValue(RC.filler_letter_algorithm, DefaultFiller) == "letter_weight")
            context.Register<LetterWeightFillerProvider>().FromNew().To<IFillerProvider>();
        else
            context.Register<PlacedWordPoolFillerProvider>().FromNew().To<IFillerProvider>();
    }

    static LevelDataVariantConfig BuildVariants()
    {
        // The overlay changes this object in place and only adds languages that are missing, so a
        // remote entry for a language wins over the test.
        var config = RemoteConfigManager.GetJsonClass(RC.level_variants, new LevelDataVariantConfig())!;
        if (ResourceData.GetStore() != Store.Ostrel)
            LevelDataVariantTestOverlay.Apply(config, UserData.GetGroup());
        return config;
    }
}
