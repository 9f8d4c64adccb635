using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Sets the program aside without ending it.</summary>
public interface IAppBackgrounder
{
    void MoveToBackground();
}

/// <summary>On a desktop, aside means minimised.</summary>
public sealed class AppBackgrounder : IAppBackgrounder
{
    public void MoveToBackground() => Computer.MinimizeWindow();
}
