/*
 * Decides whether a value from the cloud replaces the one that PersistentData holds under a key
 * and domain, and writes it if so. The generic base checks for presence, converts, compares and
 * leaves the choice to ValueRules.Prefer; the subclasses supply only Convert and Compare for their
 * type. The two Set methods convert before they check, so an unfit value throws before anything is
 * written.
 */
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>Values of the file store, which take the form in which they are asked for.</summary>
abstract class PersistentDataTypeOperator<T> : TypeOperator
{
    public sealed override object? GetPrefsUntyped(string key, string? domain) => GetPrefs(key, domain);

    /// <summary>
    /// A missing key settles it without converting, so an unfit value throws here only when the key
    /// is held.
    /// </summary>
    public sealed override bool CheckIfDifferent(string key, string? domain, object? value) =>
        !PersistentData.Has(key, domain) || Compare(Convert(value), GetPrefs(key, domain)) != 0;

    public sealed override bool SetPrefsIfDifferent(string key, string? domain, object? value)
    {
        // What makes no sense is not written, even where nothing is lost by it.
        var typed = Convert(value);
        // Must be read before the write, after which the key would be there in either case.
        var isHeld = PersistentData.Has(key, domain);
        if (!CheckIfDifferent(key, domain, value))
            return false;
        // With the int operator, a cloud text "5" is stored as the number 5 over a held 3, but as
        // the text itself where the key was missing.
        SetPrefs(key, isHeld ? typed : value, domain);
        return true;
    }

    public sealed override int CheckIfSuperior(string key, string? domain, object? value, ComparisonType comparisonType)
    {
        if (!PersistentData.Has(key, domain))
            return 1;
        var (typed, local) = (Convert(value), GetPrefs(key, domain));
        // The cloud's value goes first, as Prefer expects: cloud 7 against stored 5 compares as 1,
        // which gives 1 under Higher and -1 under Lower.
        return ValueRules.Prefer(comparisonType, Compare(typed, local), typed, local);
    }

    public sealed override bool SetPrefsIfSuperior(string key, string? domain, object? value, ComparisonType comparisonType)
    {
        var typed = Convert(value);
        if (CheckIfSuperior(key, domain, value, comparisonType) != 1)
            return false;
        SetPrefs(key, typed, domain);
        return true;
    }

    protected abstract int Compare(T? a, T? b);

    /// <summary>Fails where the value is of another kind.</summary>
    protected abstract T? Convert(object? value);

    static T? GetPrefs(string key, string? domain) => PersistentData.Get<T>(key, domain: domain);

    static void SetPrefs(string key, object? value, string? domain) => PersistentData.Set(key, value, domain);
}

sealed class PersistentDataStringOperator : PersistentDataTypeOperator<string>
{
    protected override int Compare(string? a, string? b) => ValueRules.Compare(a, b);

    protected override string? Convert(object? value) => value == null ? null : QuasselJson.ConvertTo<string>(value);
}

sealed class PersistentDataIntOperator : PersistentDataTypeOperator<int>
{
    protected override int Compare(int a, int b) => ValueRules.Compare(a, b);

    /// <summary>
    /// Null becomes 0, and a fraction is rounded with halves going to the even number, so 2.5 gives
    /// 2.
    /// </summary>
    protected override int Convert(object? value) => Numbers.ToInt(value);
}

sealed class PersistentDataFloatOperator : PersistentDataTypeOperator<float>
{
    protected override int Compare(float a, float b) => ValueRules.Compare(a, b);

    protected override float Convert(object? value) => Numbers.ToFloat(value);
}
