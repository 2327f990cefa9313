/*
 * Sets out the choices of hairdo; Short is the default value, zero.
 */
namespace Pexlor.Studio;

internal enum Hairdo
{
    Short,
    Bob,
    Bun,
    Tail,
    Long,
    Curls,
}
