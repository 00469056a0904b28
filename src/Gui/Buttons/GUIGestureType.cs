/*
 * Names the four directions in which a swipe can go.
 */
namespace Vornhale.Gui;

public enum GUIGestureType { SwipeLeft, SwipeRight, SwipeUp, SwipeDown }
