using System;
using System.IO;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>A shortcut on the program's icon.</summary>
[JsonSerializable]
public sealed class QuickAction
{
    public const string ICON_FOLDER = "quassel_icons";

    public string Id = "";

    [JsonAlias("t")]
    public string title = "";

    [JsonAlias("d")]
    public string description = "";

    [JsonAlias("i")]
    public string intent = "";

    [JsonIgnore]
    public SKImage? icon;

    [JsonAlias("p")]
    public string iconPath = "";

    [JsonAlias("n")]
    public string iconName = "";

    [JsonAlias("idx")]
    public int iconIndex;

    public QuickAction()
    {
    }

    /// <param name="title">The short label.</param>
    /// <param name="description">The long one.</param>
    /// <param name="intent">What the program is told when the shortcut is used.</param>
    /// <param name="iconName">One of the pictures among the developer's data.</param>
    public QuickAction(string title, string description, string intent, string iconName)
    {
        (Id, this.title, this.description, this.intent, this.iconName) = (intent, title, description, intent, iconName);
        // Only the name counts: an icon never lands outside its folder.
        iconPath = Path.Combine(DataFolder.Path, ICON_FOLDER, Path.GetFileName(intent) + ".png");
        iconIndex = Math.Max(0, Array.FindIndex(DeveloperData.Instance.QuickActionIcons, known => known.Name == iconName));
        icon = FindIcon();
        if (icon == null)
        {
            Log.Error(Tag.QUICKACTION, $"Error creating action with icon: {iconName}. Icon must be from DeveloperData.Instance.QuickActionIcons list.");
            using var dot = new SKBitmap(1, 1);
            icon = SKImage.FromBitmap(dot);
        }
    }

    /// <summary>Found by its name: the order of the pictures may change.</summary>
    internal SKImage? FindIcon() => Array.Find(DeveloperData.Instance.QuickActionIcons, known => known.Name == iconName)?.Image;
}
