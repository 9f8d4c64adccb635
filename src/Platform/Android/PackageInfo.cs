using System.Globalization;
using Tervin.Engine;

namespace Tervin.Platform.Android;

sealed class PackageInfo
{
    /// <summary>A number for each commit, which cannot be told from its name otherwise.</summary>
    public readonly int VersionCode = int.TryParse(App.Build, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code) ? code : 0;
}
