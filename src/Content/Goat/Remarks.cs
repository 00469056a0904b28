using static Vornhale.Game.CommentExpression;

namespace Vornhale.Content;

/// <summary>
/// What the goat remarks on, and how often. The lines of the remark "HAT" are the texts GOAT_HAT_1, _2 and so on, in the table beside this file; one is picked
/// each time. Each remark waits for its own occasion, is made once, and then rests for some runs.
/// </summary>
static class Remarks
{
    const int Lines = 3;

    /// <summary>The goat's first remarks are spread over this many runs.</summary>
    const int FirstTurns = 5;

    [Asset("Managers/CommentManager")]
    static SceneObject Manager() => Make.Template("CommentManager").With<CommentManager>(manager => manager.commonComments = InTurns(
    [
        // How things are done. Players who have found out by themselves do not hear these, except for the one about getting up.
        Lesson<Comment_TapToJump>("JUMP", Talk_Half, c => c.showAfterTime = 12),
        Lesson<Comment_HoldToBackflip>("FLIPHINT", Talk_Wide, c => (c.showAfterTime, c.restAtFirst) = (45, 3)),
        Lesson<Comment_TapToRecover>("GETUP", Roar_Wide),
        Lesson<Comment_PressPowerupButton>("POWERUP", Talk_Half),

        // When it goes wrong.
        Say<Comment_Die>("CAUGHT", Blank_Half),
        Say<Comment_TakeDamage>("CRASH", Talk_Half, c => (c.previousPlayerCategories, c.chance) = ([Kinds.Skier], 0.3f)),
        Say<Comment_TakeDamage>("STUCK", Blank_Half, c => (c.piledrive, c.chance) = (true, 0.7f)),
        Say<Comment_HitHazard>("ROCK", Talk_Half, c => c.chance = 0.5f),
        Say<Comment_HardLanding>("LANDING", Grrr_Wide, c => c.chance = 0.3f),
        Say<Comment_Burn>("FIRE", Talk_Wide),
        Say<Comment_BurnOnBypass>("SINGED", Blank_Half),
        Say<Comment_Freeze>("FROZEN", Blank_Blink),

        // When it goes well, which he would rather not admit.
        Say<Comment_Backflip>("FLIP", Talk_Half),
        Say<Comment_Backflip>("FLIPS", Grrr_Blink, c => c.requiredConsecutiveCount = 3),
        Say<Comment_Glide>("GLIDE", Blank_Half),
        Say<Comment_HeightAboveGround>("HIGH", Talk_Wide),
        Say<Comment_LineSlide>("ROOF", Talk_Half, c => (c.collisionHandlerCategories, c.chance) = ([Kinds.Roof], 0.4f)),

        // Company.
        Say<Comment_Mount>("YETI", Blank_Wide, c => c.category = Kinds.Yeti),
        Say<Comment_Attach>("PENGUINS", Talk_Half, c => (c.categories, c.requiredAttachmentCount) = ([Kinds.Penguin], 2)),
        Say<Comment_Tired>("TIRED", Blank_Half, c => c.category = Flapper.Name),
        Say<Comment_Follow>("REINDEER", Roar_Half),
        Say<Comment_GhostHaunt>("GHOST", Grrr_Wide),

        // Things.
        Say<Comment_Collect>("TOKEN", Blank_Half, c => (c.collectableCategory, c.chance) = (Kinds.Token, 0.2f)),
        Say<Comment_TriggerEffect>("HAT", Talk_Half, c => (c.effectCategory, c.chance) = (Kinds.Hat, 0.25f)),
        Say<Comment_LowGravity>("FLOAT", Roar_Wide),
        Say<Comment_RestoreGravity>("FALL", Grrr_Half, c => c.chance = 0.6f),
        Say<Comment_Booster>("BOOSTER", Talk_Wide),
        Say<Comment_TrickShot>("PHOTO", Talk_Half),
        Say<Comment_Intro>("SILENT", Blank_Half, c => (c.delay, c.noSoundOnly) = (0, true)),
    ]));

    /// <summary>Spreads the remarks over the first runs. Everything is new then, and the goat cannot remark on all of it.</summary>
    static List<Comment> InTurns(List<Comment> remarks)
    {
        for (var i = 0; i < remarks.Count; i++)
            if (remarks[i] is not (Comment_Lesson or Comment_PressPowerupButton)) remarks[i].restAtFirst = i % FirstTurns;
        return remarks;
    }

    /// <summary>Remarks about what hunts in a place, and about what is special there. Each has only one line.</summary>
    public static List<Comment> Of(string mission) => mission switch
    {
        nameof(FrostPeaks) => [Hunter(mission), Met(mission, 2, Kinds.Penguin),
            Here<Comment_LineSlide>(mission, 3, Talk_Half, c => c.collisionHandlerCategories = [Kinds.Wire])],
        nameof(FossilValley) => [Hunter(mission), Met(mission, 2, Hornback.Name), Met(mission, 3, Flapper.Name)],
        nameof(StormCanyon) => [Hunter(mission), Met(mission, 2, Minecart.Name), Met(mission, 3, Eagle.Name)],
        nameof(BeastMountain) => [Hunter(mission), Met(mission, 2, Wolf.Name), Met(mission, 3, Coffin.Name)],
        nameof(NorthPole) => [Hunter(mission), Met(mission, 2, Walrus.Name), Met(mission, 3, PolarBear.Name),
            Crossed(mission, 4, Talk_Wide), Crossed(mission, 5, Blank_Half, frozen: true)],
        nameof(Moon) => [Hunter(mission), Met(mission, 2, Buggy.Name), Here<Comment_HeightAboveGround>(mission, 3, Talk_Wide, c => c.requiredHeight = 60)],
        _ => [],
    };

    /// <summary>Remarks for a screen or a figure that decides for itself when the goat speaks.</summary>
    /// <param name="silences">
    /// How many silences are in the bag beside the lines. If there are as many as lines, the goat speaks half of the time. Meant for what happens again and
    /// again.
    /// </param>
    /// <param name="lines">How many lines there are.</param>
    public static CommentMessageBag Bag(string name, CommentExpression face, int silences = 0, int lines = Lines)
    {
        var bag = Make.Template("CommentBag_" + name).Add<CommentMessageBag>();
        for (var i = 1; i <= lines; i++) bag.chains.Add(new() { messages = [Line(name, i, face)] });
        for (var i = 0; i < silences; i++) bag.chains.Add(new());
        return bag;
    }

    static CommentMessage Line(string name, int number, CommentExpression face) => new() { text = $"GOAT_{name}_{number}", expression = face };

    static Comment Say<T>(string name, CommentExpression face, Action<T>? tune = null) where T : Comment, new()
    {
        // Object names are keys in the preferences.
        var comment = Make.Template("Comment_" + name).Add<T>();
        for (var i = 1; i <= Lines; i++) comment.messageChains.Add(new() { messages = [Line(name, i, face)] });
        (comment.minRunsForReplay, comment.maxRunsForReplay, comment.maxLevel) = (12, 28, -1);
        tune?.Invoke(comment);
        return comment;
    }

    static Comment Lesson<T>(string name, CommentExpression face, Action<T>? tune = null) where T : Comment, new()
    {
        var lesson = Say(name, face, tune);
        (lesson.minRunsForReplay, lesson.maxRunsForReplay, lesson.maxLevel) = (9, 18, 15);
        return lesson;
    }

    static Comment Here<T>(string mission, int number, CommentExpression face, Action<T> tune) where T : Comment, new()
    {
        var comment = Make.Template($"Comment_{mission}_{number}").Add<T>();
        comment.messageChains = [new() { messages = [Line(mission.ToUpperInvariant(), number, face)] }];
        (comment.minRunsForReplay, comment.maxRunsForReplay, comment.maxLevel, comment.restAtFirst) = (14, 30, -1, number);
        tune(comment);
        return comment;
    }

    static Comment Hunter(string mission) => Here<Comment_Die>(mission, 1, Blank_Half, c => c.chance = 0.5f);

    /// <summary>About a rider who has crossed the sea without a mount.</summary>
    static Comment Crossed(string mission, int number, CommentExpression face, bool frozen = false) =>
        Here<Comment_Crossing>(mission, number, face, c => (c.frozen, c.restAtFirst) = (frozen, 0));

    static Comment Met(string mission, int number, string beast) => Here<Comment_Mount>(mission, number, Talk_Half, c => c.category = beast);
}
