/*
 * Lists the templates to pool for a run and how many of each. For first adds fixed counts for
 * props, effects, creatures and riders, then walks the given slopes and adds the meshes of the
 * pieces it can reach. Its local functions share one list and one set of visited objects, and each
 * entry goes through Keep, which drops missing templates.
 */
namespace Vornhale.Content;

/// <summary>What a run on the Frost Peaks may need at once, made while the location loads: afterwards nothing has to be built any more.</summary>
static class FrostPeaksStock
{
    /// <summary>
    /// Entries are appended and not merged: a template reached by two ways gets two entries.
    /// </summary>
    public static List<Pool.Preallocation> For(TerrainChunkSet slopes)
    {
        List<Pool.Preallocation> stock = [];
        // The count holds for each path, not for the group: the line with 20 and two spruces asks
        // for 40 trees.
        Add(40, "Props/coin");
        Add(16, "Effects/coin_glitter");
        Add(14, "Props/rock");
        Add(12, "Props/cloud_1", "Course/snowman");
        Add(8, "Props/cloud_2");
        Add(20, "Course/young_spruce", "Course/broad_spruce");
        Add(14, "Course/pole");
        Add(8, "Course/arrow");
        Add(6, "Effects/powder", "Effects/rubble", "Effects/splinters", "Effects/hat");
        Add(4, "Chains/coins_low", "Chains/coins_high", "Course/token", "Effects/token_glitter", "Effects/snow_puff");
        Add(4, "Effects/jackpot", "Effects/crash", "Effects/shards");
        Add(3, "Creatures/chick", "Creatures/reindeer", "Course/rail", "Course/spikes", "Props/fence", "Props/wire", "Props/hut");
        Add(2, "Chains/coins_hoop", "Chains/coins_arc", "Chains/tokens", "Course/birds", "Course/sign", "Course/boost", "Course/campfire", "Creatures/penguin", "Creatures/yeti");

        // A rider who changes places is two figures for a moment.
        foreach (var path in (ReadOnlySpan<string>)["skier", "skier_tumble", "skier_dead", "penguin", "yeti", "reindeer_0", "reindeer_1", "reindeer_2"])
        {
            Add(path == "skier" ? 2 : 1, "Players/" + path);
            // The figure itself is already in stock by now; continue skips just the extras that
            // need a Player.
            if (AssetStore.Load<Player>("Players/" + path) is not { } player) continue;
            Keep(1, player.followSettings.followerPrefab?.Object);
            Keep(1, player.followSettings.followerPrefab?.detachedPrefab);
            // The cast gives null for a rider without a mount, and Keep ignores null.
            Keep(3, (player as Player_Mounted)?.dismountSettings.mounteePrefab);
        }
        if (AssetStore.Load<Attachment>("Attachments/chick") is { } chick)
        {
            Keep(6, chick.Object);
            Keep(3, chick.detachedPrefab);
        }
        Keep(2, AssetStore.Load<SceneObject>("Attachments/rider"));

        // Holds stretches and pieces alike, and must be assigned before AddStretch runs, since the
        // local functions capture it.
        HashSet<object> known = [];
        AddStretch(slopes);
        return stock;

        void AddStretch(TerrainChunkSet stretch)
        {
            // Marked before its neighbours are visited, so stretches that lead back to each other
            // end the walk instead of recursing for ever.
            if (!known.Add(stretch)) return;
            AddPiece(stretch.initialChunk);
            foreach (var piece in stretch.chunks) AddPiece(piece);
            foreach (var next in stretch.nextChunkSets) AddStretch(next);
        }

        void AddPiece(TerrainChunk? piece)
        {
            if (piece is null || !known.Add(piece)) return;
            // Three per shape: a piece with two shapes that have meshes adds six objects.
            foreach (var variant in piece.variants) Keep(3, variant.mesh);
            // Finds pieces that are in no chunk list, such as the long landing behind big air.
            foreach (var next in piece.spawnSettings.nextChunks) AddPiece(next);
        }

        void Add(int count, params ReadOnlySpan<string> paths)
        {
            foreach (var path in paths) Keep(count, AssetStore.Load<SceneObject>(path));
        }

        void Keep(int count, SceneObject? template)
        {
            if (template is not null) stock.Add(new Pool.Preallocation { name = template.Name, prefab = template, count = count });
        }
    }
}
