/*
 * Without the SDK administration mode stays off, so activation listeners are ignored.
 */
using System;

namespace Tervin.Palvo.Quassel;

sealed class SuperUserPlaceholder : ISuperUserWrapper
{
    public bool IsActive() => false;

    public void AddAdminActivatedListener(Action listener)
    {
    }

    public void RemoveAdminActivatedListener(Action listener)
    {
    }
}
