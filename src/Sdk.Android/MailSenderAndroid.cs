namespace Tervin.Quassel.Tools.Internal;

/// <summary>A phone sends as every platform does.</summary>
sealed class MailSenderAndroid : BaseMailSender;
