using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>The room above the game for what makers want to keep in sight.</summary>
public sealed class HeaderArea : Component
{
    /// <summary>Puts a copy there, which lasts as long as the program.</summary>
    public static SceneObject AddItem(Template template) => template.InstantiateRoot(Core.UIElements.HeaderArea).Object;
}
