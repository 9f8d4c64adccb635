using System;
using System.Globalization;
using System.Runtime.CompilerServices;
using Tervin.Engine;

namespace Velk.Tests;

/// <summary>Tests say the same in every time zone and language. Those about zones or languages choose their own.</summary>
static class SameEverywhere
{
    [ModuleInitializer]
    internal static void Settle()
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Clock.Home = TimeZoneInfo.Utc;
    }
}
