/*
 * Tells the networks which kind of advert a caller asks for.
 */
namespace Vornhale.Game;

public enum AdType { Video = 0, Playable = 1, Offer = 2 }
