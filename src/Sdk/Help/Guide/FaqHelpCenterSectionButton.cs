using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>A line of the contents, which leads to a chapter.</summary>
public sealed class FaqHelpCenterSectionButton : Component
{
    public Action<string> writeSectionText = null!;

    /// <summary>Shows that the chapter is on its way.</summary>
    public Action<bool> showWaiting = null!;

    FaqHelpCenter _faqHelpCenter = null!;
    long _sectionId;
    string _name = "";

    internal bool IsWaiting
    {
        set => showWaiting(value);
    }

    public void OpenSection() => _faqHelpCenter.LoadArticlesFromSection(this, _sectionId, _name);

    internal void Init(string sectionName, long sectionId, FaqHelpCenter helpCenter)
    {
        (_name, _sectionId, _faqHelpCenter) = (sectionName, sectionId, helpCenter);
        writeSectionText(sectionName);
    }
}
