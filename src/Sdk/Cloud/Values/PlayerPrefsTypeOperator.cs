/*
 * Does the same comparing and replacing against Preferences, where a key stands alone: the domain
 * is accepted but plays no part in finding a value. The base class holds the decisions, and the
 * subclasses supply typed reading, writing, converting and comparing. What is written has been
 * converted to the operator's type first, even for a missing key.
 */
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Values of the preferences, which know their type.</summary>
abstract class PlayerPrefsTypeOperator<T> : TypeOperator
{
    public sealed override object? GetPrefsUntyped(string key, string? domain) => GetPrefs(key);

    public sealed override bool CheckIfDifferent(string key, string? domain, object? value)
    {
        // Converted ahead of the presence check, so an unfit value throws even when the key is
        // missing.
        var typed = GetTypedValue(value);
        return !Preferences.Has(key) || Compare(typed, GetPrefs(key)) != 0;
    }

    public sealed override bool SetPrefsIfDifferent(string key, string? domain, object? value)
    {
        var isDifferent = CheckIfDifferent(key, domain, value);
        if (isDifferent)
            SetPrefs(key, GetTypedValue(value));
        return isDifferent;
    }

    public sealed override int CheckIfSuperior(string key, string? domain, object? value, ComparisonType comparisonType)
    {
        // A missing key lets the cloud win under any rule, and the value is not converted on this
        // path.
        if (!Preferences.Has(key))
            return 1;
        var (typed, local) = (GetTypedValue(value), GetPrefs(key));
        // Prefer reads the sign from the cloud's side, so the order of the arguments matters:
        // cloud 3 against stored 8 gives -1, which wins only under Lower or, for numbers, under
        // First.
        return ValueRules.Prefer(comparisonType, Compare(typed, local), typed, local);
    }

    public sealed override bool SetPrefsIfSuperior(string key, string? domain, object? value, ComparisonType comparisonType)
    {
        var typed = GetTypedValue(value);
        // Both 0 (equal) and -1 (the stored one is kept) leave the store untouched.
        if (CheckIfSuperior(key, domain, value, comparisonType) != 1)
            return false;
        SetPrefs(key, typed);
        return true;
    }

    protected abstract int Compare(T a, T b);

    protected abstract T GetPrefs(string key);

    protected abstract void SetPrefs(string key, T value);

    protected abstract T GetTypedValue(object? value);
}

sealed class PlayerPrefsStringOperator : PlayerPrefsTypeOperator<string?>
{
    protected override int Compare(string? a, string? b) => ValueRules.Compare(a, b);

    protected override string GetPrefs(string key) => Preferences.GetText(key);

    /// <summary>
    /// Null is stored as an empty text.
    /// </summary>
    protected override void SetPrefs(string key, string? value) => Preferences.Set(key, value ?? "");

    /// <summary>
    /// A plain cast: null passes, but a number throws InvalidCastException instead of becoming
    /// text.
    /// </summary>
    protected override string? GetTypedValue(object? value) => (string?)value;
}

sealed class PlayerPrefsIntOperator : PlayerPrefsTypeOperator<int>
{
    protected override int Compare(int a, int b) => ValueRules.Compare(a, b);

    protected override int GetPrefs(string key) => Preferences.GetInt(key);

    protected override void SetPrefs(string key, int value) => Preferences.Set(key, value);

    protected override int GetTypedValue(object? value) => Numbers.ToInt(value);
}

sealed class PlayerPrefsFloatOperator : PlayerPrefsTypeOperator<float>
{
    protected override int Compare(float a, float b) => ValueRules.Compare(a, b);

    protected override float GetPrefs(string key) => Preferences.GetFloat(key);

    protected override void SetPrefs(string key, float value) => Preferences.Set(key, value);

    /// <summary>
    /// A double beyond the range of float, such as 1e39, throws instead of being stored as
    /// infinity.
    /// </summary>
    protected override float GetTypedValue(object? value) => Numbers.ToFloat(value);
}
