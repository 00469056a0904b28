/*
 * Names the directions in which keys and pad move between buttons.
 */
namespace Vornhale.Gui;

public enum GUINavigationDir { None = 0, Up = 1, Down = 2, Left = 3, Right = 4 }
