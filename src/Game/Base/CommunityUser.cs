namespace Vornhale.Game;

/// <summary>The user who has logged in to the publisher's community.</summary>
public sealed record CommunityUser(string UserId, string NickName, bool MustChooseNickName);
