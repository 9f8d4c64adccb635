/*
 * Answers for one program only: Check compares the name with App.Identifier and throws for others
 * before a result is made.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>Knows this program and where it was installed from; others are on nobody's list.</summary>
sealed class PackageManager
{
    const string PlayStore = "com.android.vending";

    public PackageInfo GetPackageInfo(string name, int flags)
    {
        Check(name);
        return new PackageInfo();
    }

    public PackageManager GetInstallSourceInfo(string name)
    {
        Check(name);
        // The manager serves as its own source info, so GetInitiatingPackageName is asked of this
        // same object and needs no name.
        return this;
    }

    public string GetInitiatingPackageName() => PlayStore;

    public string GetInstallerPackageName(string name)
    {
        Check(name);
        return PlayStore;
    }

    static void Check(string name)
    {
        if (name != App.Identifier)
            throw new KeyNotFoundException($"No program {name} is installed.");
    }
}
