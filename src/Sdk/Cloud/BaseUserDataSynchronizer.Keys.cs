/*
 * Decides for a stored entry whether the cloud has a copy, which type it has and how two copies
 * are brought together. An entry is named by a plain Preferences key or by "domain/key" for
 * PersistentData, and Access and IsStored choose the store by that form. PrepareDataEntryRules
 * adds the game's keys and rules from CloudPrefsConfig to the SDK's. It has to run before
 * ConfigOf, RuleOf or ParentOf is asked, because these remember their answers, including that
 * there is none.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

// Which stored keys the cloud has a copy of, and by which rules. The SDK's own come first, and nobody changes them.
abstract partial class BaseUserDataSynchronizer
{
    /// <summary>
    /// The order counts: among several patterns that fit an entry, Find takes the one added first.
    /// The SDK's keys are there from construction, so a game's key of the same name is ignored by
    /// TryAdd.
    /// </summary>
    readonly OrderedDictionary<string, KeyConfig> _trackedKeyConfigsDict = GetQuasselPlayerPrefConfigs();
    readonly OrderedDictionary<string, KeyComparisonInfo> _combinationDict = GetQuasselCombinationRules();
    readonly OrderedDictionary<string, ComparisonType> _selectionDict = GetQuasselSelectionRules();

    /// <summary>What was found out about entries so far: the rules with a "*" need looking for.</summary>
    readonly Dictionary<string, KeyConfig?> _configs = [];
    readonly Dictionary<string, KeyComparisonInfo?> _rules = [];
    readonly Dictionary<string, string?> _parents = [];

    /// <summary>
    /// One operator for each DataType; Access looks them up by index, so a new type needs an entry
    /// both here and in the table for PersistentData.
    /// </summary>
    readonly Dictionary<DataType, TypeOperator> _playerPrefsTypeOperators = new()
    {
        [DataType.String] = new PlayerPrefsStringOperator(),
        [DataType.Int] = new PlayerPrefsIntOperator(),
        [DataType.Float] = new PlayerPrefsFloatOperator(),
    };

    readonly Dictionary<DataType, TypeOperator> _persistentDataTypeOperators = new()
    {
        [DataType.String] = new PersistentDataStringOperator(),
        [DataType.Int] = new PersistentDataIntOperator(),
        [DataType.Float] = new PersistentDataFloatOperator(),
    };

    /// <summary>
    /// The type must be the one in which the owner of the key stores it. BaseCrossPromotionManager,
    /// for instance, keeps its collected ids as one text under QZL.CrossPromotionRewards, hence
    /// String.
    /// </summary>
    internal static OrderedDictionary<string, KeyConfig> GetQuasselPlayerPrefConfigs() => new()
    {
        ["QZL.UserProperties"] = new(DataType.String, UpdatePriority.Secondary),
        ["QZL.ExtraProperties"] = new(DataType.String, UpdatePriority.Secondary),
        ["QZL.ImpressionCount.Banner"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.ImpressionCount.Inter"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.ImpressionCount.Rewarded"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.TotalMoneySpent"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.AdRevenue.Banner"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.AdRevenue.Inter"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.AdRevenue.Rewarded"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.IAP.LastPurchase"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.IAP.PurchaseCount"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.ExpiredSubscriptions"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.SessionCount"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.ActiveDayCount"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.LastUserDay"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.FirstOpen"] = new(DataType.String, UpdatePriority.Secondary),
        ["QZL.Group"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.Progress"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.CrossPromotionRewards"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.TempNoAds"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.TmpPro"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.Reengagement.LastSeen"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.Reengagement.LastGrant"] = new(DataType.String, UpdatePriority.Primary),
    };

    /// <summary>
    /// A key listed here must also be tracked in GetQuasselPlayerPrefConfigs, because Comparison
    /// takes the entry's type from there and does not expect it to be missing.
    /// </summary>
    internal static OrderedDictionary<string, KeyComparisonInfo> GetQuasselCombinationRules()
    {
        var rules = new OrderedDictionary<string, KeyComparisonInfo>();
        foreach (var (key, type) in new[]
        {
            ("QZL.ImpressionCount.Banner", ComparisonType.Higher), ("QZL.ImpressionCount.Inter", ComparisonType.Higher),
            ("QZL.ImpressionCount.Rewarded", ComparisonType.Higher), ("QZL.TotalMoneySpent", ComparisonType.Higher),
            ("QZL.AdRevenue.Banner", ComparisonType.Higher), ("QZL.AdRevenue.Inter", ComparisonType.Higher),
            ("QZL.AdRevenue.Rewarded", ComparisonType.Higher), ("QZL.SessionCount", ComparisonType.Higher),
            ("QZL.ActiveDayCount", ComparisonType.Higher), ("QZL.LastUserDay", ComparisonType.Higher), ("QZL.Progress", ComparisonType.Higher),
            ("QZL.FirstOpen", ComparisonType.First), ("QZL.UserProperties", ComparisonType.Latest), ("QZL.ExtraProperties", ComparisonType.Latest),
            ("QZL.Group", ComparisonType.First), ("QZL.IAP.PurchaseCount", ComparisonType.Higher), ("QZL.IAP.LastPurchase", ComparisonType.Latest),
            ("QZL.ExpiredSubscriptions", ComparisonType.Latest), ("QZL.CrossPromotionRewards", ComparisonType.Latest),
            ("QZL.TempNoAds", ComparisonType.Latest), ("QZL.TmpPro", ComparisonType.Latest),
            ("QZL.Reengagement.LastSeen", ComparisonType.Latest), ("QZL.Reengagement.LastGrant", ComparisonType.Latest),
        })
        {
            // Add throws on a key that is listed twice, so a slip in the table shows up as soon as
            // the synchronizer is created.
            rules.Add(key, new KeyComparisonInfo(key, type));
        }
        return rules;
    }

    /// <summary>
    /// Without SelectByIAPAmount and without rules of the game no selection rule exists, and Select
    /// then leaves the choice with the local data.
    /// </summary>
    static OrderedDictionary<string, ComparisonType> GetQuasselSelectionRules() =>
        CloudPrefsConfig.Instance.SelectByIAPAmount ? new() { ["QZL.TotalMoneySpent"] = ComparisonType.Higher } : [];

    /// <summary>
    /// The tracked keys have to be complete before the rules are read, because a rule whose key is
    /// not among them is dropped.
    /// </summary>
    void PrepareDataEntryRules()
    {
        var config = CloudPrefsConfig.Instance;
        foreach (var (key, keyConfig) in config.TrackedPlayerPrefKeys)
            _trackedKeyConfigsDict.TryAdd(key, keyConfig);
        foreach (var (domain, keys) in config.TrackedPersistentDataKeys)
        {
            // The domain becomes part of the name: key "coins" in domain "shop" is tracked as
            // "shop/coins", the form that EntryKey takes apart again.
            foreach (var (key, keyConfig) in keys)
                _trackedKeyConfigsDict.TryAdd($"{domain}/{key}", keyConfig);
        }
        foreach (var rule in config.CombinationRules)
        {
            // The order of the conditions matters, since IsCustomRuleEligible reads the tracked
            // config by index and would throw for an unknown key. A rule for a key that has one
            // already, from the SDK or from earlier in the list, is ignored without a message.
            if (IsConfigTracked(rule) && !_combinationDict.ContainsKey(rule.key) && (rule.comparisonType != ComparisonType.Custom || IsCustomRuleEligible(rule)))
                _combinationDict.Add(rule.key, rule);
        }
        foreach (var rule in config.SelectionRules.Where(IsConfigTracked))
        {
            // Rules are tried by Select in the order in which they are added here, after the SDK's
            // own, and of two rules for one key the first stays.
            if (rule.comparisonType is ComparisonType.Higher or ComparisonType.Lower)
                _selectionDict.TryAdd(rule.key, rule.comparisonType);
            else
                LogUserDataError(UserDataErrorReason.UnsupportedSelectionRule,
                    $"Selection rule for key '{rule.key}' uses unsupported comparisonType {rule.comparisonType} (selection rules only allow Higher/Lower)");
        }
    }

    /// <summary>
    /// Compares the spelling and does not match patterns: a rule for "level_3" is dropped when only
    /// "level_*" is tracked. In return, an entry that fits a rule's pattern also fits a tracked
    /// one.
    /// </summary>
    bool IsConfigTracked(KeyComparisonInfo rule) => _trackedKeyConfigsDict.ContainsKey(rule.key);

    bool IsCustomRuleEligible(KeyComparisonInfo rule)
    {
        // A combinator gets and returns text, so ApplyCustomRule reads and writes with the String
        // operator whatever the config says; other types are refused here.
        var type = _trackedKeyConfigsDict[rule.key].dataType;
        if (string.IsNullOrEmpty(rule.combinatorTypeRef))
            Log.Error(Tag.CLOUD, $"Custom rule for key '{rule.key}' has no combinator type assigned; rule skipped");
        else if (type != DataType.String)
            Log.Error(Tag.CLOUD, $"Custom rule for key '{rule.key}' requires DataType=String but tracked DataType is {type}; rule skipped");
        else
            return true;
        return false;
    }

    /// <summary>How an entry is kept; none when the cloud has no copy of it.</summary>
    KeyConfig? ConfigOf(string entryKey) => Find(_configs, _trackedKeyConfigsDict, entryKey);

    /// <summary>The rule by which an entry is brought together; none for what comes whole from one device.</summary>
    KeyComparisonInfo? RuleOf(string entryKey) => Find(_rules, _combinationDict, entryKey);

    /// <summary>The entry whose rule another one follows, if it follows any.</summary>
    string? ParentOf(string entryKey)
    {
        // A remembered null means that the entry follows no other, and it spares the search
        // through the rules next time.
        if (!_parents.TryGetValue(entryKey, out var parent))
        {
            // The first rule with a fitting linked key wins. Accompany turns the entry's name into
            // that of its parent; ApplyLinkedKeys uses it the other way round, from the parent to
            // the linked entry.
            parent = (from rule in _combinationDict.Values
                      from linked in rule.linkedKeys ?? []
                      where linked != null && EntryKey.Fits(linked, entryKey)
                      select EntryKey.Accompany(rule.key, linked, entryKey)).FirstOrDefault();
            _parents.Add(entryKey, parent);
        }
        return parent;
    }

    (TypeOperator Operator, string Key, string? Domain) Access(string entryKey, DataType type) =>
        EntryKey.TryGetDomainAndKey(entryKey, out var key, out var domain)
            ? (_persistentDataTypeOperators[type], key, domain)
            : (_playerPrefsTypeOperators[type], key, null);

    /// <summary>Everything that is stored here and of which the cloud has a copy.</summary>
    IEnumerable<string> StoredEntries() => Preferences.Keys.Concat(PersistentData.GetEntries()).Where(entry => ConfigOf(entry) != null);

    static bool IsStored(string entryKey) =>
        EntryKey.TryGetDomainAndKey(entryKey, out var key, out var domain) ? PersistentData.Has(key, domain) : Preferences.Has(key);

    /// <summary>
    /// Looks for an answer in three steps: what is remembered, a rule with exactly this name, then
    /// the first pattern that fits. With "level_*" and "level_3" both present, the entry "level_3"
    /// gets its own rule and "level_4" the pattern's.
    /// </summary>
    static T? Find<T>(Dictionary<string, T?> known, OrderedDictionary<string, T> rules, string entryKey) where T : class
    {
        if (known.TryGetValue(entryKey, out var found))
            return found;
        // When no pattern fits, FirstOrDefault yields an empty pair whose Value is null, and that
        // null is remembered as well.
        if (!rules.TryGetValue(entryKey, out found))
            found = rules.FirstOrDefault(rule => EntryKey.IsPattern(rule.Key) && EntryKey.Fits(rule.Key, entryKey)).Value;
        known.Add(entryKey, found);
        return found;
    }
}
