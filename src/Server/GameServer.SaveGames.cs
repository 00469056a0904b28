namespace Vornhale.Server;

// Can keep one copy of the save game for each player. A device can only replace a copy that it has loaded or sent itself.
sealed partial class GameServer
{
    const string SavesFolder = "saves", SaveToken = "x-game-save-token";

    object StoreSaveGame(Call call)
    {
        var player = call.player!;
        if (call.Query("token") != player.SaveToken) throw new Refusal(409, "game_data_conflict");
        m_files.Write(Path.Combine(SavesFolder, player.Id), call.body);
        player.SaveToken = NewId(8);
        m_players.Save();
        call.context.Response.Headers[SaveToken] = player.SaveToken;
        return new System.Text.Json.Nodes.JsonObject();
    }

    object LoadSaveGame(Call call)
    {
        call.context.Response.Headers[SaveToken] = call.player!.SaveToken;
        return m_files.Read(Path.Combine(SavesFolder, call.player.Id)) ?? [];
    }
}
