/*
 * Combines categories as bits, 1 << category: Physics 1 and Audio 2 make 3.
 */
namespace Vornhale.Game;

[Flags]
public enum ModelDecorationCategoryMask { None = 0, Physics = 1, Audio = 2, PhysicsAndAudio = 3, Effects = 4, All = 7 }
