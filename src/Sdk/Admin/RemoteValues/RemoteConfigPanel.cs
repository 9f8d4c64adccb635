using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>The page on which testers give remote values a content of their own, on this device only.</summary>
public sealed partial class RemoteConfigPanel : Component
{
    const string Indentation = "    ";

    static bool _isFetchFollowed;

    /// <summary>What can be chosen now; the keys stand below the titles of their groups.</summary>
    IReadOnlyList<(string Text, bool IsTitle)> _options = [];

    bool _showQuasselParams;
    bool _showUnusedParams;

    public TextField Filter { get; set; } = null!;

    public DropDown Parameters { get; set; } = null!;

    public TextField Value { get; set; } = null!;

    public AdminButton QuasselParamsButton { get; set; } = null!;

    public AdminButton UnusedParamsButton { get; set; } = null!;

    public Label ModifiedCount { get; set; } = null!;

    public ScrollList ModifiedValues { get; set; } = null!;

    public Template<ModifiedRCValue> Row { get; set; } = null!;

    /// <summary>The key whose value is shown; none while nothing fits the filter.</summary>
    string? Key => _options.ElementAtOrDefault(Parameters.Index) is { IsTitle: false, Text: { } key } ? key : null;

    /// <summary>Asks the service for new values. Whatever they make needless is given back when they have come.</summary>
    public void Fetch()
    {
        RemoteConfigManager.Fetch();
        if (_isFetchFollowed)
            return;
        _isFetchFollowed = true;
        RemoteConfigManager.AddFetchListener(DropNeedless);
    }

    /// <summary>Goes by the values that the program brought along, whatever was fetched.</summary>
    public void SetDefaults()
    {
        ModifiedParametersDict.Clear();
        // As the program itself would take them: a default may depend on conditions.
        foreach (var key in BaseRemoteConfigManager.DefaultKeys)
        {
            if (BaseRemoteConfigManager.GetDefaultValue(key) is { } value)
                Replace(key, value);
        }
        SaveRemotePanelValues();
        ShowChanges(null);
    }

    public void ResetAll()
    {
        ModifiedParametersDict.Clear();
        SaveRemotePanelValues();
        ShowChanges(null);
    }

    public void SwitchQuasselParams()
    {
        _showQuasselParams = !_showQuasselParams;
        QuasselParamsButton.Text = _showQuasselParams ? "HIDE" : "SHOW";
        RefreshDropdown();
    }

    public void SwitchUnusedParams()
    {
        _showUnusedParams = !_showUnusedParams;
        UnusedParamsButton.Text = _showUnusedParams ? "HIDE" : "SHOW";
        RefreshDropdown();
    }

    protected override void OnCreated()
    {
        Parameters.IsLocked = index => _options[index].IsTitle;
        Parameters.Changed = _ => ShowChanges(null);
        Filter.Changed = _ => RefreshDropdown();
        Value.Edited = InputFieldValueChanged;
    }

    protected override void OnStarted() => RefreshDropdown();

    protected override void OnEnabled()
    {
        _changed += ShowChanges;
        if (_options.Count > 0)
            ShowChanges(null);
    }

    protected override void OnDisabled() => _changed -= ShowChanges;

    void RefreshDropdown()
    {
        var filter = Filter.Text.Trim();
        _options = [.. Groups().SelectMany(group => Section(group.Title, group.Keys.Where(key => key.Contains(filter, StringComparison.OrdinalIgnoreCase))))];
        Parameters.Choices = [.. _options.Select(static option => option.Text)];
        if (_options.Count > 0)
            Parameters.SetWithoutNotify(1);
        ShowChanges(null);
    }

    static IEnumerable<(string Text, bool IsTitle)> Section(string title, IEnumerable<string> keys)
    {
        var sorted = keys.Order(StringComparer.CurrentCulture).Select(static key => (key, false)).ToList();
        return sorted.Count == 0 ? [] : [(title, true), .. sorted];
    }

    IEnumerable<(string Title, IEnumerable<string> Keys)> Groups()
    {
        var used = RC.All.Where(static entry => entry.IsUsed()).ToLookup(static entry => IsOfSdk(entry.ToString()));
        if (_showQuasselParams)
            yield return ("QUASSEL", used[true].Select(static entry => entry.ToString()));
        var categories = used[false].GroupBy(static entry => entry.GetCategory()).Where(static category => category.Key != "Obsolete");
        foreach (var category in categories.OrderBy(static category => category.Key == "Others").ThenBy(static category => category.Key, StringComparer.CurrentCulture))
            yield return (category.Key.ToUpperInvariant(), category.Select(static entry => entry.ToString()));
        if (_showUnusedParams)
            yield return ("UNUSED", RC.All.Where(static entry => !entry.IsUsed()).Select(static entry => entry.ToString()));
    }

    static bool IsOfSdk(string key) => key.StartsWith("QZL_", StringComparison.Ordinal);

    // Where nothing fits the filter, the last value stays in sight.
    void ShowValue()
    {
        if (Key is not { } key)
            return;
        var value = RemoteConfigManager.GetStringValue(key, "")!;
        Value.SetWithoutNotify(IsStructure(value) ? QuasselJson.Prettify(value).Replace("\t", Indentation) : value);
    }

    void InputFieldValueChanged(string value)
    {
        if (Key is not { } key)
            return;
        // The separator of the stored text would tear the value apart at the next start.
        if (value.Contains(KeyValueText.KEY_VALUE_SEPARATOR))
        {
            Log.Error(Tag.DATA, $"A remote value cannot hold the sign {KeyValueText.KEY_VALUE_SEPARATOR}; {key} stays as it was.");
            ShowValue();
            return;
        }
        if (Replace(key, WithoutBlanks(value)))
            SaveRemotePanelValues();
        ShowChanges(key);
        // Whoever reads values when they have been fetched reads them anew.
        BaseRemoteConfigManager.OnFetchCompleted.SafeInvoke(true);
        BaseRemoteConfigManager.OnFetchSucceeded.SafeInvoke();
    }

    void ShowChanges(string? key)
    {
        if (key == null || key == Key)
            ShowValue();
        ShowModified();
    }

    void ShowModified()
    {
        ModifiedCount.Text = $"{ModifiedParametersDict.Count}";
        ModifiedValues.Show(ModifiedParametersDict.Count, Row, (row, index) =>
        {
            row.Create(ModifiedParametersDict.GetAt(index).Key, SelectModifiedValue, RemoveModifiedValue);
            row.SelectButton.IsChosen = row.Key == Key;
        });
    }

    void SelectModifiedValue(ModifiedRCValue row)
    {
        if (IsOfSdk(row.Key) && !_showQuasselParams)
            SwitchQuasselParams();
        if (IndexOf(row.Key) < 0 && Filter.Text != "")
            Filter.Text = "";
        if (IndexOf(row.Key) is >= 0 and var index)
            Parameters.Index = index;
    }

    int IndexOf(string key) => _options.ToList().IndexOf((key, false));

    static void RemoveModifiedValue(ModifiedRCValue row) => RemoveUpdatedParameter(row.Key);

    static void DropNeedless()
    {
        foreach (var (key, value) in ModifiedParametersDict.ToList())
            Replace(key, value);
        SaveRemotePanelValues();
        _changed?.Invoke(null);
    }
}
