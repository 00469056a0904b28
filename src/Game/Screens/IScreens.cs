namespace Vornhale.Game;

/// <summary>
/// All that the rules ask of the screens. What merely happens is announced by events instead, and screens listen. Each answer has a
/// quiet default: without screens a run plays to its end all the same.
/// </summary>
public partial interface IScreens
{
    /// <summary>While one screen gives way to another, nothing new can be asked for.</summary>
    bool IsBlocked => false;

    /// <summary>The intro is over; from then on the game may make music.</summary>
    bool IsIntroOver => true;

    /// <summary>Whether a run can begin from where the player is; if not, he is led to the front first.</summary>
    bool CanBeginRun => true;

    bool IsAt(Station station) => false;

    /// <summary>Answers whether the way was taken. Whoever must arrive asks by <see cref="Screens.Insist"/>.</summary>
    bool GoTo(Station station)
    {
        Mission.Instance?.PassBy(station);
        return true;
    }

    /// <summary>False for whoever has not moved a finger since he set out.</summary>
    bool HasSteered => true;

    /// <summary>False: the run ends here.</summary>
    bool OfferSecondChance() => false;

    /// <summary>Offers extras before a ride begins anew. False: there are none, and it may begin at once.</summary>
    /// <param name="start">The player is done with them.</param>
    /// <param name="stay">He has turned back.</param>
    bool OfferExtras(Action start, Action? stay) => false;

    /// <summary>The purse holds too little for a ride of this price.</summary>
    void TellMissingTokens(int price) { }

    /// <summary>For a photo of the ride as it is now; whoever takes it tells the trick-shot manager. False: this is no moment for one.</summary>
    bool TakeOutCamera(bool isAutomatic) => false;

    /// <summary>False while screens change; then it has to be asked for again.</summary>
    bool PutCameraAway() => true;

    /// <summary>Runs the action where nobody sees the change.</summary>
    void Cover(Action then, string transition) => then();

    /// <summary>Shows a stunt; its points count when the player has seen them arrive.</summary>
    void CountStunt(int points, int combo, string text, bool ignited, Action<int, int> add) => add(points, combo);

    /// <summary>Counts at once whatever is still on its way into the score.</summary>
    void FinishCounting() { }

    /// <summary>Nobody speaks in a run without screens.</summary>
    ICommentator? Commentator => null;

    /// <summary>Who frames the world: 0 is asked first. Without any, the camera keeps to the rider.</summary>
    ICameraGuide? CameraGuide(int depth) => null;
}
