/*
 * Two fixed numbers, written out so that reordering the names doesn't change their values.
 */
namespace Velk.Profile;

public enum Gender
{
    Male = 0,
    Female = 1,
}
