/*
 * Tells the two ways of a movement apart, Forward being the default value.
 */
namespace Tervin.Palvo.Animation;

public enum TweenDirection
{
    Forward = 0,
    Backward = 1,
}
