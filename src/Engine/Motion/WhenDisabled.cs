/*
 * Names three outcomes, PlayOn, Kill and Complete; PlayOn is the default value.
 */
namespace Tervin.Engine;

public enum WhenDisabled
{
    PlayOn,
    Kill,
    Complete,
}
