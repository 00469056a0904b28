namespace Vornhale.Game;

/// <summary>
/// All that the rules ask of the screens. What merely happens is announced by events instead, and screens subscribe to these. Every question has a default
/// answer, so that a run also plays to its end without screens.
/// </summary>
public partial interface IScreens
{
    /// <summary>Whether requests are refused now, because one screen is giving way to another or an advert is showing.</summary>
    bool IsBlocked => false;

    /// <summary>Whether the intro is over. From then on, the game may make music.</summary>
    bool IsIntroOver => true;

    /// <summary>Whether a run can begin from where the player is. If not, the player is led to <see cref="Station.Front"/> first.</summary>
    bool CanBeginRun => true;

    bool IsAt(Station station) => false;

    /// <summary>
    /// Asks for the screen of a station. Returns whether the request was accepted. For changes that have to happen, use <see cref="Screens.Insist"/>.
    /// </summary>
    bool GoTo(Station station)
    {
        Mission.Instance?.PassBy(station);
        return true;
    }

    /// <summary>False if the player has not lifted a finger since setting out.</summary>
    bool HasSteered => true;

    /// <summary>Offers a second chance to a rider who was caught. Returns false if there is none, so that the run ends here.</summary>
    bool OfferSecondChance() => false;

    /// <summary>Offers extras before the next ride. Returns false if there are none, so that the ride can begin at once.</summary>
    /// <param name="start">Called when the player is done with the extras.</param>
    /// <param name="stay">Called if the player has turned back.</param>
    bool OfferExtras(Action start, Action? stay) => false;

    /// <summary>Tells the player that they have too few tokens for a ride at this price.</summary>
    void TellMissingTokens(int price) { }

    /// <summary>
    /// Opens the camera for a photo of the ride as it is now. The trick-shot manager is told when the photo has been taken or cancelled. Returns false if this
    /// is no moment for one.
    /// </summary>
    bool TakeOutCamera(bool isAutomatic) => false;

    /// <summary>Closes the camera. Returns false while screens are changing: then it has to be called again.</summary>
    bool PutCameraAway() => true;

    /// <summary>Covers the screen, and runs the action while nobody can see the change.</summary>
    void Cover(Action then, string transition) => then();

    /// <summary>Shows a stunt; its points count when the player has seen them arrive.</summary>
    void CountStunt(int points, int combo, string text, bool ignited, Action<int, int> add) => add(points, combo);

    /// <summary>Counts at once whatever is still on its way into the score.</summary>
    void FinishCounting() { }

    /// <summary>The commentator; null without screens, as nobody speaks then.</summary>
    ICommentator? Commentator => null;

    /// <summary>The guide that aims the camera of the world. The one at depth 0 is asked first. Without any guide, the camera keeps to the rider.</summary>
    ICameraGuide? CameraGuide(int depth) => null;
}
