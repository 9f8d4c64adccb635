using System;

namespace Tervin.Palvo.Quassel;

/// <summary>The administration mode, as the framework sees it.</summary>
public static class SuperUser
{
    /// <summary>Tests put their own in its place.</summary>
    internal static ISuperUserWrapper Wrapper { get; set; } = Bridge.Find<ISuperUserWrapper, SuperUserPlaceholder>();

    public static bool IsActive() => Wrapper.IsActive();

    public static void AddAdminActivatedListener(Action listener) => Wrapper.AddAdminActivatedListener(listener);

    public static void RemoveAdminActivatedListener(Action listener) => Wrapper.RemoveAdminActivatedListener(listener);
}
