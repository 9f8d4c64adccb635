namespace Tervin.Trellan.General;

/// <summary>Sets the program aside without ending it.</summary>
public interface IAppBackgrounder
{
    void MoveToBackground();
}
