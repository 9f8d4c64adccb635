using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Hands a finished mail to the program that the player writes mails with.</summary>
class BaseMailSender
{
    /// <summary>Opens a new mail. Whether a program took it, nobody can tell.</summary>
    public virtual void SendMail(string email, string subject, string body) =>
        Computer.OpenUrl($"mailto:{EscapeAddress(email)}?subject={EscapeURL(subject)}&body={EscapeURL(body)}");

    public static string EscapeURL(string text) => Uri.EscapeDataString(text);

    // With its "@" escaped, an address is none: no mail would open.
    static string EscapeAddress(string email) => EscapeURL(email).Replace("%40", "@");
}
