namespace Vornhale.Game;

/// <summary>Who logged in at the community service.</summary>
public sealed record CommunityUser(string UserId, string NickName, bool MustChooseNickName);
