namespace Tervin.Quassel.GameData;

/// <summary>A screen of the program, as reports name it.</summary>
public class ScreenInternal(string name)
{
    public string Name => name;

    public override string ToString() => name;
}
