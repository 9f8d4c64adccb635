/*
 * Puts one registered member on a page, with a control that suits its value. Add stores the
 * member, and Build picks the control and returns the function that shows a value in it; Refresh
 * reads the registry and calls that function. User input goes the other way, through Write into
 * the registry. A static counter joins all editors, so that a change made in one is soon seen in
 * the others.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>Shows a marked value as it is now, and lets testers change it where that is possible.</summary>
sealed class AdminValueEditor : Component
{
    /// <summary>
    /// Raised by RefreshAll and compared by each editor with what it saw last, so no list of
    /// editors has to be kept.
    /// </summary>
    static int _changes;

    MemberInfo _member = null!;
    Action<object?> _show = null!;
    (int Changes, long HalfSecond) _seen;

    public static AdminValueEditor Add(Ui ui, MemberInfo member, float x, float y, float width, float height)
    {
        var editor = ui.Add<AdminValueEditor>("Editor");
        editor._member = member;
        editor.Transform.Fill();
        // Build reads _member, and Refresh calls _show, so these steps must stay in this order.
        editor._show = editor.Build(new Ui(editor.Object), x, y, width, height);
        editor.Refresh();
        return editor;
    }

    /// <summary>Lets all editors show the present values in their next frame.</summary>
    public static void RefreshAll() => _changes++;

    // The game goes on and changes values by itself. All look at the same time, so that one picture serves all.
    protected override void OnUpdate()
    {
        // The time counts half seconds: 10.2 s gives 20 and 10.5 s gives 21, which brings a
        // refresh even when nobody raised the counter.
        var now = (_changes, (long)(Clock.RealTime * 2));
        if (_seen == now)
            return;
        _seen = now;
        Refresh();
    }

    void Refresh()
    {
        // While the member is not registered, the control keeps what it showed last.
        if (AdminValueRegistry.TryGetMember(_member, out _))
            _show(AdminValueRegistry.GetInstance(_member));
    }

    Action<object?> Build(Ui ui, float x, float y, float width, float height)
    {
        // The control is chosen once, by the value at this moment. A null is neither enum nor
        // bool, so without choices it gets a text field.
        var value = AdminValueRegistry.GetInstance(_member);
        if (!CanWrite(_member))
        {
            var text = ui.AdminText("", AdminPieces.Words with { Size = 14 }, x, y + height / 2, width);
            return value => text.Text = Describe(value);
        }
        if (AdminValueRegistry.GetChoices(_member) is { } choices)
            return List(ui.AdminList(x, y, width, height), [.. choices.Cast<object?>().Select(Describe)]);
        if (value is Enum)
            return List(ui.AdminList(x, y, width, height), Enum.GetNames(value.GetType()));
        if (value is bool)
            return Pair(ui, x, y, width, height);
        return Field(ui.AdminField("", x, y, width, height), isWhole: value is byte or sbyte or short or ushort or int or uint or long or ulong);
    }

    Action<object?> List(DropDown list, IReadOnlyList<string> names)
    {
        list.Choices = names;
        list.Changed = index => Write(names[index]);
        return value =>
        {
            // A value that is not among the names, such as an enum number without a name, leaves
            // the selection as it was.
            if (names.ToList().IndexOf(Describe(value)) is >= 0 and var index)
                list.SetWithoutNotify(index);
        };
    }

    Action<object?> Pair(Ui ui, float x, float y, float width, float height)
    {
        // Leaves 6 between the two: a width of 100 gives buttons of 47 at 0 and 53.
        var half = width / 2 - 3;
        var on = ui.AdminButton("true", AdminInk.Choice, x, y, half, height, () => Write(true));
        var off = ui.AdminButton("false", AdminInk.Choice, x + half + 6, y, half, height, () => Write(false));
        return value => (on.IsChosen, off.IsChosen) = (value is true, value is false);
    }

    Action<object?> Field(TextField field, bool isWhole)
    {
        // This looks at single letters, not at the whole, so "5-" can still be typed; Write deals
        // with what cannot be set.
        if (isWhole)
            field.Accepts = static letter => letter.Value is '-' or (>= '0' and <= '9');
        field.Edited = Write;
        return value =>
        {
            // Nobody wants to be interrupted while typing.
            if (Selection.Current != field.Object)
                field.SetWithoutNotify(Describe(value));
        };
    }

    void Write(object value)
    {
        // An edit that leaves the text as it was must not call the setter.
        if (value is string text && text == Describe(AdminValueRegistry.GetInstance(_member)))
            return;
        try
        {
            AdminValueRegistry.TrySetValue(_member, value);
        }
        catch (Exception exception)
        {
            // The innermost exception tells the cause, where reflection would only say that a call
            // failed.
            ConsoleLog.Warning($"\"{value}\" cannot be set: {exception.GetBaseException().Message}");
        }
        // What was refused gives way to the real value.
        RefreshAll();
    }

    static bool CanWrite(MemberInfo member) => member switch
    {
        PropertyInfo property => property.CanWrite,
        FieldInfo field => !field.IsInitOnly && !field.IsLiteral,
        _ => false,
    };

    static string Describe(object? value) => value?.ToString() ?? "";
}
