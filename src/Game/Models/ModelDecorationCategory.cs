/*
 * Each value is a bit position in ModelDecorationCategoryMask: Effects, 2, becomes 4.
 */
namespace Vornhale.Game;

public enum ModelDecorationCategory { Physics = 0, Audio = 1, Effects = 2 }
