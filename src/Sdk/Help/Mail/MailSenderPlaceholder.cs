namespace Tervin.Quassel.Tools.Internal;

/// <summary>Sends as every platform does.</summary>
sealed class MailSenderPlaceholder : BaseMailSender;
