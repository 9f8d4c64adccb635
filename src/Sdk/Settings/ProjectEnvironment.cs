/*
 * Tells three stages apart by fixed numbers that survive reordering.
 */
namespace Tervin.Quassel.Core;

public enum ProjectEnvironment
{
    Dev = 0,
    PreProd = 1,
    Prod = 2,
}
