/*
 * Passes questions and listeners about the administration mode to the SDK's static class, handing
 * on the same delegate for adding and removing.
 */
using System;
using Sdk = Tervin.Quassel.Tools.SuperUser;

namespace Tervin.Palvo.Quassel;

/// <summary>Tells the framework about the administration mode.</summary>
public sealed class SuperUserWrapper : ISuperUserWrapper
{
    public bool IsActive() => Sdk.IsActive();

    public void AddAdminActivatedListener(Action listener) => Sdk.AddAdminActivatedListener(listener);

    public void RemoveAdminActivatedListener(Action listener) => Sdk.RemoveAdminActivatedListener(listener);
}
