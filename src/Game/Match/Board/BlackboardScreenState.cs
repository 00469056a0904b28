/*
 * Names the match's screens; their order matters, as Blackboard.IsInGame tests the range Loading
 * (2) to Points (6).
 */
namespace Vornhale.Game;

public enum BlackboardScreenState { Lobby = 0, Countdown = 1, Loading = 2, Game = 3, Pause = 4, Challenge = 5, Points = 6, Podium = 7 }
