using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>On a desktop, aside means minimised.</summary>
public sealed class AppBackgrounder : IAppBackgrounder
{
    public void MoveToBackground() => Computer.MinimizeWindow();
}
