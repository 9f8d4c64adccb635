using System;
using Tervin.Engine;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Pool;

/// <summary>A template that is asked for when the first copy is needed.</summary>
struct TemplateSource(Func<Template> getter)
{
    Template? _template;

    /// <summary>Whether the template's own copies begin active.</summary>
    public readonly bool StartsActive => _template?.StartsActive ?? true;

    /// <summary>A copy below the parent, or at the top of the scene.</summary>
    public Component Instantiate(Transform? parent)
    {
        _template ??= getter.SafeInvoke() ?? throw new InvalidOperationException($"There is no template: {getter.Method.Name} gave none.");
        return _template.InstantiateRoot(parent?.Object);
    }
}
