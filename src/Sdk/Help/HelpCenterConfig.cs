using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>Whether there is a guide, and who reads the mails.</summary>
[JsonSerializable]
sealed class HelpCenterConfig
{
    public bool faqEnabled;
    public string emailAddress = QuasselData.Instance.SupportAddress;
    public string vipEmailAddress = QuasselData.Instance.PrioritySupportAddress;
}
