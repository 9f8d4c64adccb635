/*
 * Supplies the regular levels from section files, choosing the folder from the language and the
 * variant configuration. The base class turns a global number into a section and an index, and
 * calls back here for the folder, the text, the parsing and the final error. A section missing
 * from the variant folder is read from the base folder, and the base class caches the result under
 * the variant's name.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;

namespace Velk.Board.Levels;

/// <summary>The regular levels, in the player's language and the player's variant.</summary>
public sealed class LevelDataLoader : SectionedLevelRepository<LevelData>, ILevelDataLoader
{
    const string PathFormat = "LevelData/{0}/section_{1}";

    /// <summary>
    /// These four may be absent. Without a variant configuration the base folder is used, and
    /// without a loop service the level number stays as it is; only GetCurrentLevel insists on the
    /// progress.
    /// </summary>
    [Resolve(false)] readonly ILanguageService? _languageService;
    [Resolve(false)] readonly LevelLoopService? _loop;
    [Resolve(false)] readonly IPlayerLevel? _progress;
    [Resolve(false)] readonly LevelDataVariantConfig? _variantConfig;

    protected override string ResourcePathFormat => PathFormat;

    /// <summary>
    /// With no wrapping, the first section that cannot be found while searching for a level leads
    /// to OnDataExhausted.
    /// </summary>
    protected override bool WrapOnExhaustion => false;

    string BaseFolder => _languageService.LevelFolder();

    public override LevelData GetCurrentLevel() =>
        GetLevel((_progress ?? throw new InvalidOperationException(
            "LevelDataLoader requires ProgressTracker for GetCurrentLevel().")).CurrentLevel);

    public IReadOnlyList<LevelData> GetSection(int sectionId)
    {
        var folder = ResolveEffectiveLang();
        return GetSectionOrNull(folder, sectionId) ?? throw new LevelDataParseException(
            $"Level data file not found at Resources/LevelData/{BaseFolder}/section_{sectionId}.txt (variant '{folder}' also missing).");
    }

    /// <summary>A level by its place, from 0, in its section.</summary>
    public LevelData GetLevel(int sectionId, int levelIndexInSection)
    {
        // Throws if the section is in neither folder, so only the index is left to check.
        var section = GetSection(sectionId);
        if (levelIndexInSection >= 0 && levelIndexInSection < section.Count)
            return section[levelIndexInSection];
        throw new LevelDataParseException(
            $"Level index {levelIndexInSection} out of range for section {sectionId} (size {section.Count}).");
    }

    /// <summary>
    /// For the folder "english" and the suffix "b" this gives "english_b"; without a suffix it
    /// stays "english".
    /// </summary>
    protected override string ResolveEffectiveLang() =>
        _variantConfig?.GetVariantSuffix(BaseFolder) is { } suffix ? $"{BaseFolder}_{suffix}" : BaseFolder;

    protected override IReadOnlyList<LevelData> ParseSection(string text, int sectionId) => LevelDataParser.Parse(text, sectionId);

    // A variant holds only the sections that differ.
    protected override string? LoadSectionText(string effectiveLang, int sectionId) =>
        base.LoadSectionText(effectiveLang, sectionId)
        ?? (effectiveLang == BaseFolder ? null : base.LoadSectionText(BaseFolder, sectionId));

    protected override int MapGlobalLevel(int globalLevel) => _loop?.GetEffectiveLevel(globalLevel) ?? globalLevel;

    // A level beyond the last one is never asked for, so the next file must have been there.
    protected override LevelDataParseException OnDataExhausted(string lang, int globalLevel, int loadedSections)
    {
        var error = new LevelDataParseException(
            "Internal invariant violated: GamePropertiesService.TotalLevelCount disagrees with on-disk section count. "
            + $"Requested global level {globalLevel}.");
        // Sections count from 1 without gaps, so after 12 loaded ones the file reported is
        // section_13. The base folder is named because it is the last place searched.
        Resources.TellSpoiled(string.Format(CultureInfo.InvariantCulture, PathFormat, BaseFolder, loadedSections + 1), error.Message);
        return error;
    }
}
