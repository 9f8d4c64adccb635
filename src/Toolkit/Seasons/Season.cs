/*
 * Names the seasons that SeasonController derives from the month of a date.
 */
namespace Tervin.Trellan.Seasons;

public enum Season
{
    Winter,
    Spring,
    Summer,
    Autumn,
}
