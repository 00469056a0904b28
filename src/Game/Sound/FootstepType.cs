/*
 * Marks footsteps as front or back; Any combines both flags, 1 | 2 = 3.
 */
namespace Vornhale.Game;

[Flags]
public enum FootstepType { Front = 1, Back = 2, Any = 3 }
