using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The stage of the game's very first start: two beds in the snow, and four questions. It stands where the riders set out, until the first run is over. Its
/// size suits the camera, which is closer than usual.
/// </summary>
static partial class Morning
{
    /// <summary>Scale of the beds, which makes each about 9 units long.</summary>
    const float Size = 2.35f;

    /// <summary>Canvas units in one unit of the world, for what is written on things.</summary>
    const float Fine = 100;

    /// <summary>How far behind the track the beds stand, in front of the trees.</summary>
    const float Depth = 1.5f;

    /// <summary>Depth at which the penguin and the yeti stand with the things to choose from, in front of the beds.</summary>
    const float Front = -2.4f;

    static ReadOnlySpan<int> Sides => [-1, 1];

    /// <summary>Adds the stage, and connects the screen's questions to it.</summary>
    public static void AddTo(SceneObject root, GUIScreen_Tutorials screen)
    {
        var place = root.Node("Morning", Vector3.Zero);
        place.Layer = 0;
        var stage = place.Node("Stage", Vector3.Zero);
        var scene = place.Add<MorningScene>();
        (scene.screen, scene.stage) = (screen, stage);
        scene.dawn = SoftLight.AddHalo(stage, "Dawn", new(0, 5, 14), new(24, 15), Colour.Hex("#FFC890"), 0.75f, order: 2300, Shading.Plain);
        AddBeds(stage, screen, scene);
        AddName(stage, screen, scene);
        AddBoards(stage, screen, scene);
        AddMugs(stage, screen, scene);
        AddMitten(stage, screen);
        stage.With<Band>(band => (band.scene, band.music) = (scene, SoundTemplates.Load("music_morning_1", "music_morning_2", "music_morning_3")));
        screen.chooseCostumeComments = Says("MORNING_WHO", CommentExpression.Talk_Wide);
        screen.askAgainComments = Says("MORNING_WAKE", CommentExpression.Talk_Wide);
        screen.chooseEquipmentComments = Says("MORNING_BOARD", CommentExpression.Talk_Wide);
        screen.chooseDifficultyComments = Says("MORNING_MUG", CommentExpression.Talk_Wide);
    }

    static CommentMessage[] Says(string term, CommentExpression expression) => [new() { text = term, expression = expression }];

    /// <summary>Makes a thing on the stage clickable.</summary>
    static GUIButton Touchable(SceneObject thing, Vector2 centre, Vector2 size)
    {
        thing.With<TouchArea>(area => (area.centre, area.size) = (centre, size));
        return thing.Add<GUIButton>();
    }

    /// <summary>Lets a thing be pressed only while its question is being asked. The selected one rocks to and fro.</summary>
    static void Offer(GUIButton thing, bool isAsked)
    {
        if (thing.Object.Get<TouchArea>() is { } area) area.Enabled = thing.Enabled = isAsked;
        if (isAsked) thing.Object.LocalEulerAngles = new Vector3(0, 0, thing.IsFocused ? 7 * MathF.Sin(Time.RealNow * 7) : 0);
    }

    /// <summary>Only sets how long the question takes to come and go: the things in it move by themselves.</summary>
    static GUITransition Question(SceneObject stage, string name, float comes, float goes)
    {
        var question = stage.Node(name, Vector3.Zero).Add<GUITransition>();
        (question.autoShow, question.showDuration, question.hideDuration, question.deactivateOnHide) = (false, comes, goes, false);
        return question;
    }

    /// <summary>A place in the world to write or paint on, in canvas units.</summary>
    static SceneObject Painted(SceneObject place, string name, Vector3 at)
    {
        var ground = place.Node(name, at);
        ground.LocalScale = new(1 / Fine);
        ground.Add<Panel>();
        return ground;
    }

    [Asset("Texts/morning")]
    static TextTable Texts() => new("""
        MORNING_WHO | One of you is late. | Einer von euch ist zu spät. | L’un de vous est en retard. | Uno di voi è in ritardo. | Uno de los dos llega tarde. | 你们俩有一个迟到了。
        MORNING_WAKE | Go on, wake one of them. | Na los, weck einen von beiden. | Allez, réveille l’un des deux. | Dai, sveglia uno dei due. | Venga, despierta a uno. | 快，叫醒其中一个。
        MORNING_BOARD | One plank or two? | Ein Brett oder zwei? | Une planche ou deux ? | Una tavola o due? | ¿Una tabla o dos? | 一块板还是两块？
        MORNING_MUG | Hot pays better. | Scharf bringt mehr. | Le piquant rapporte plus. | Il piccante rende di più. | Lo picante rinde más. | 越辣赚得越多。
        """);
}
