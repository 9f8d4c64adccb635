namespace Tervin.Quassel.Core;

/// <summary>The words that tell which area a log line comes from.</summary>
public static class Tag
{
    public const string ADS = "ADS";
    public const string BNR = "BNR";
    public const string INT = "INT";
    public const string RWD = "RWD";
    public const string DATA = "DATA";
    public const string FB = "FB";
    public const string LOGIN = "LOGIN";
    public const string IAP = "IAP";
    public const string ASSET = "ASSET";
    public const string DEEPLINK = "DLINK";
    public const string NOTIFICATION = "NOTI";
    public const string LOCALIZATION = "LOCAL";
    public const string RATING = "RATE";
    public const string PRIVACY = "PRV";
    public const string CB = "CB";
    public const string UPDATER = "UPDATER";
    public const string UPDATE = "UPDATE";
    public const string NATIVE = "NATIVE";
    public const string CLOUD = "CLOUD";
    public const string FAQ = "FAQ";
    public const string LIFECYCLE = "LCYCLE";
    public const string MEDIA = "MEDIA";
    public const string CROSSPROMO = "CROSSPROMO";
    public const string QUICKACTION = "QUICKACTION";
    public const string EXECUTION = "EXEC";
    public const string ADMIN = "ADMIN";
}
