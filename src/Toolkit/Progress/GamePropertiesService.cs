using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Progress;

/// <summary>Knows the journey: which sets of levels belong to which section, and what the player reads about them.</summary>
public sealed class GamePropertiesService : IGamePropertiesTotals, IInitializable, IDismissible
{
    readonly Dictionary<int, SectionProperties> _sectionMap = [];
    readonly Dictionary<int, SetProperties> _setMap = [];
    readonly Dictionary<int, SectionLocalization> _sectionLocMap = [];
    readonly Dictionary<int, SetLocalization> _setLocMap = [];

    /// <summary>How many levels there are up to the end of each section.</summary>
    readonly List<int> _cumulativeLevels = [];

    [Resolve] readonly ILanguageService _languageService = null!;

    public IReadOnlyList<SectionProperties>? Sections { get; private set; }

    public int TotalLevelCount => _cumulativeLevels.Count > 0 ? _cumulativeLevels[^1] : 0;

    public void Initialize()
    {
        LoadStructure();
        LoadTexts();
        this.FollowEvent<LanguageChangedEvent>(LoadTexts);
    }

    public void Dismiss() => this.UnfollowEvent<LanguageChangedEvent>(LoadTexts);

    public SectionProperties? GetSection(int sectionId) => _sectionMap.GetValueOrDefault(sectionId);

    public SetProperties? GetSet(int setId) => _setMap.GetValueOrDefault(setId);

    public SectionLocalization? GetSectionLocalization(int sectionId) => _sectionLocMap.GetValueOrDefault(sectionId);

    public SetLocalization? GetSetLocalization(int setId) => _setLocMap.GetValueOrDefault(setId);

    /// <summary>How many levels lie before a section. Sections are numbered from 1 in their order.</summary>
    public int GetSectionStartLevel(int sectionId) => sectionId < 2 ? 0 : _cumulativeLevels[sectionId - 2];

    public int GetSectionTotalLevels(int sectionId) => _cumulativeLevels[sectionId - 1] - GetSectionStartLevel(sectionId);

    /// <summary>Where a level lies, both counted from 0; beyond the last one, the end of the last set.</summary>
    public (int SectionId, int SetId, int LevelWithinSet) ResolveLevelPosition(int globalLevel)
    {
        var before = 0;
        var last = (0, 0, 0);
        foreach (var section in Sections ?? [])
        {
            foreach (var set in section.Sets)
            {
                if (globalLevel < before + set.Levels)
                    return (section.Id, set.Id, globalLevel - before);
                before += set.Levels;
                last = (section.Id, set.Id, set.Levels);
            }
        }
        return last;
    }

    void LoadStructure()
    {
        if (NeededContent.Read<GamePropertiesRoot>("GameData/gameproperties") is not { } properties)
        {
            // A player without a journey could be taken for one at its end: nothing of this run may be kept.
            SavedFiles.AreKept = false;
            return;
        }
        var total = 0;
        foreach (var section in properties.Sections)
        {
            _sectionMap[section.Id] = section;
            foreach (var set in section.Sets)
            {
                _setMap[set.Id] = set;
                total += set.Levels;
            }
            _cumulativeLevels.Add(total);
        }
        Sections = properties.Sections;
    }

    void LoadTexts()
    {
        if (NeededContent.Read<GameDataRoot>("GameData/gamedata" + _languageService.CurrentLevelDataKey) is not { } texts)
            return;
        _sectionLocMap.Clear();
        _setLocMap.Clear();
        foreach (var section in texts.Sections)
        {
            _sectionLocMap[Parse(section.SectionID)] = section;
            foreach (var set in section.Sets)
                _setLocMap[Parse(set.SetID)] = set;
        }
    }

    static int Parse(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
