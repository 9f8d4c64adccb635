/*
 * Gives each unit of a period one number and several spellings. Names with the same number are one
 * value, so code that compares or switches treats them alike, and turning a value back into text
 * may give any of its spellings. A new spelling must repeat its unit's number.
 */
namespace Velk.FortuneWheel;

/// <summary>What a period is counted in. Settings may use any of the names.</summary>
public enum IntervalUnit
{
    /// <summary>
    /// Zero is also what an unset field of this type holds.
    /// </summary>
    s = 0, sess = 0, Sess = 0, session = 0, Session = 0,
    c = 1, cold = 1, Cold = 1, coldstart = 1, coldStart = 1, ColdStart = 1,

    /// <summary>Days on which the player was here.</summary>
    uday = 2, Uday = 2, userday = 2, UserDay = 2,
    ts = 3, time = 3, timespend = 3, timespent = 3, timeSpend = 3, timeSpent = 3, TimeSpend = 3, TimeSpent = 3,

    m = 10, minute = 10, Minute = 10,
    h = 11, hour = 11, Hour = 11,
    d = 12, day = 12, Day = 12,

    loader = 20, Loader = 20,
    menu = 21, Menu = 21,
    game = 22, Game = 22,
    daily = 23, Daily = 23,

    l = 30, lvl = 30, level = 30, Level = 30,
    coin = 31, Coin = 31,

    rev = 50, Rev = 50, revenue = 50, Revenue = 50,
    /// <summary>
    /// Plain ad equals adrevenue, 51; adcount is a different unit, 60.
    /// </summary>
    ad = 51, Ad = 51, adrevenue = 51, adRevenue = 51, AdRevenue = 51,
    iap = 52, IAP = 52, iaprevenue = 52, iapRevenue = 52, IAPRevenue = 52,

    adc = 60, AdC = 60, adcount = 60, adCount = 60, AdCount = 60,
    iapc = 61, IAPC = 61, iapcount = 61, iapCount = 61, IAPCount = 61,
}
