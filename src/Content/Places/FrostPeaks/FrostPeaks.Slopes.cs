namespace Vornhale.Content;

static partial class FrostPeaks
{
    static readonly Land s_snow = new()
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#ECEEFC"), Shade: Colour.Hex("#CDD6F6"), Lip: Colour.Hex("#FAF8FF")),
        Layers = [Colour.Hex("#DEE8FF"), Colour.Hex("#96B2EC"), Colour.Hex("#708CD6"), Colour.Hex("#566CB8")],
        Shadow = Colour.Hex("#A2ACE8"),
        Behind = hill => hill.Groups(Trees.AddSpruce).Crest(Trees.AddSpruce).Crags(Colour.Hex("#B2B2DC"), Colour.Hex("#9C9ED0"), Palette.Snow),
        Beside =
        [
            new(new(4.3f, 4.3f), new(45, 85), 0.55f, "Course/pole", "Course/pole", "Course/arrow"),
            new(new(12, 16), new(22, 48), 0.6f, "Course/young_spruce", "Course/young_spruce", "Course/broad_spruce"),
        ],
    };

    static readonly Ground s_ice = new(Surfaces.Ice, Light: Colour.Hex("#9FD4F2"), Shade: Colour.Hex("#9FD4F2"), Lip: Colour.Hex("#FAF8FF"));

    [Asset("Courses/" + Id)]
    static SceneObject Slopes() => Courses.Lay(Id, s_snow, new Slope("start").Growth(18).To(80, -30, -0.3f).To(80, -18, -0.15f).End(60, -16),
        new Stretch("open", s_snow, Open()) { Length = new(2000, 3000) },
        new Stretch("forest", s_snow with { Growth = 58 }, Forest()) { Length = new(2000, 3000) });

    /// <summary>In the order in which the player gets to know them.</summary>
    static Slope[] Open() =>
    [
        new Slope("straight").Often(3)
            .To(60, -25, -0.38f).End(60, -25)
            .Or().To(50, -24, -0.5f).To(40, -17, -0.36f).End(50, -22),
        new Slope("rollers").Often(2)
            .To(30, -10, -0.1f).To(20, -8, -0.7f).To(20, -8, -0.1f).To(20, -8, -0.7f).To(20, -8, -0.1f).End(30, -11)
            .Or().To(30, -11, -0.16f).To(26, -12, -0.72f).To(28, -10, -0.12f).To(24, -11, -0.7f).End(32, -12),
        new Slope("steep").Often(2)
            .To(40, -22, -0.75f).To(60, -45, -0.75f).End(60, -34)
            .Or().To(44, -26, -0.8f).To(36, -24, -0.56f).To(40, -28, -0.8f).End(60, -35),
        new Slope("meadow")
            .Growth(12).To(44, -11, -0.05f).To(50, -2.5f, -0.05f).End(46, -13)
            .Or().Growth(9).To(50, -13, -0.08f).To(36, -3, -0.08f).End(54, -18),
        new Slope("kicker").Often(2)
            .To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20)
            .Or().To(44, -24, -0.6f).To(26, -9, -0.05f).Lip(10, 0.5f, 0.14f, -1.1f).To(16, -14, -0.75f).To(44, -28, -0.58f).End(40, -19),
        new Slope("ledge").From(400).With(s => s.startSpawnAvoidanceRadius = 20)
            .To(50, -18, -0.3f).Lip(20, -5, -0.2f, -7).Lip(2, -14, -7, -0.5f).To(48, -30, -0.65f).End(60, -32)
            .Or().To(40, -19, -0.4f).Lip(24, -4, -0.04f, -6).Lip(2, -11, -6, -0.6f).To(44, -31, -0.7f).End(50, -25),
        new Slope("hollow").From(300)
            .To(50, -34, -0.7f).To(50, -22, 0.1f).To(30, 4, 0.12f).To(40, -6, -0.45f).End(50, -22)
            .Or().To(44, -30, -0.7f).To(56, -22, 0.05f).To(50, -8, -0.4f).End(40, -17),
        new Slope("icy dip").From(600).On(s_ice)
            .To(40, -26, -0.7f).To(40, -16, -0.05f).To(30, -4, -0.3f).End(40, -18)
            .Or().To(50, -30, -0.65f).To(50, -18, -0.05f).End(50, -17),

        // What the mountain has, in a few seconds: coins along a jump, a log to land before, a surprise, and a row of snowmen.
        new Slope("playground").From(250)
            .To(40, -22, -0.6f).To(26, -8, 0).Lip(10, 1, 0.2f, -1.2f).To(14, -13, -0.7f).To(50, -28, -0.5f).To(110, -55, -0.5f).End(40, -19)
            .CoinsOver(76).Put(160, "Course/rail").PutOneOf(204, "Props/rock", "Props/rock", "Course/snowman", "Course/boost", "Course/boost")
            .PutRow(222, 30, 6, "Course/snowman"),
        new Slope("double jump").From(800)
            .To(40, -20, -0.5f).To(24, -7, 0.05f).Lip(10, 1.5f, 0.22f, -1.2f).To(16, -15, -0.8f).To(40, -27, -0.55f)
            .To(24, -7, 0.05f).Lip(10, 1.5f, 0.22f, -1.2f).To(16, -15, -0.8f).To(60, -40, -0.6f).End(40, -20)
            .Or().To(44, -25, -0.6f).To(20, -6, 0).Lip(8, 0.8f, 0.16f, -1).To(14, -12, -0.75f).To(50, -34, -0.6f)
            .To(30, -10, 0).Lip(12, 2, 0.28f, -1.3f).To(18, -19, -0.9f).To(70, -49, -0.62f).End(40, -20),
        new Slope("long steep").From(1200)
            .To(60, -36, -0.85f).To(140, -120, -0.85f).End(80, -48)
            .Or().To(70, -45, -0.9f).To(50, -37, -0.6f).To(80, -62, -0.9f).To(50, -38, -0.6f).End(40, -20),

        // With room to come down.
        new Slope("big air").From(1500).Then(new Slope("long landing")
            .To(60, -46, -0.78f).End(70, -40)
            .Or().To(50, -38, -0.78f).To(50, -30, -0.5f).End(40, -18))
            .To(80, -56, -0.8f).To(50, -24, 0).Lip(18, 3, 0.35f, -1.5f).To(22, -27, -1).End(40, -29)
            .Or().To(70, -50, -0.8f).To(46, -20, 0).Lip(16, 2.5f, 0.3f, -1.5f).To(22, -26, -1).End(40, -28),

        // For those who thought that they had seen everything: three steps, each higher than the last, or two for giants.
        new Slope("giant stairs").From(12000).Often(3).Growth(14)
            .To(60, -40, -0.7f).To(30, -9, 0).Lip(14, 2, 0.3f, -1.4f).To(16, -18, -0.9f).To(50, -36, -0.6f)
            .To(30, -9, 0).Lip(16, 3, 0.36f, -1.5f).To(18, -22, -1).To(60, -48, -0.65f)
            .To(30, -9, 0).Lip(18, 4, 0.42f, -1.6f).To(22, -29, -1.1f).To(120, -104, -0.75f).End(80, -42)
            .Or().To(80, -58, -0.8f).To(36, -12, 0).Lip(18, 3.5f, 0.38f, -1.5f).To(20, -25, -1.1f).To(80, -68, -0.7f)
            .To(36, -11, 0).Lip(20, 4.5f, 0.45f, -1.6f).To(24, -32, -1.1f).To(130, -114, -0.78f).End(80, -43),
    ];

    /// <summary>Calmer ground between dense trees: where one catches one's breath after the open slope.</summary>
    static Slope[] Forest() =>
    [
        new Slope("forest path").Often(2)
            .To(50, -18, -0.3f).To(40, -19, -0.55f).End(50, -22)
            .Or().Growth(62).To(40, -21, -0.56f).To(44, -15, -0.28f).End(46, -20),
        new Slope("forest waves").Often(2)
            .To(34, -11, -0.12f).To(26, -12, -0.7f).To(34, -12, -0.12f).End(46, -24)
            .Or().Growth(54).To(28, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).To(22, -10, -0.68f).To(26, -9, -0.14f).End(36, -17),
        new Slope("forest drop")
            .Growth(54).To(40, -26, -0.75f).To(70, -50, -0.7f).End(50, -27)
            .Or().Growth(58).To(44, -30, -0.82f).To(30, -16, -0.45f).To(40, -29, -0.8f).End(50, -29),
        new Slope("forest jump").Often(2)
            .Growth(50).To(46, -24, -0.55f).To(28, -10, 0).Lip(12, 1, 0.22f, -1.3f).To(16, -16, -0.8f).To(58, -38, -0.6f).End(40, -20)
            .Or().Growth(54).To(40, -20, -0.5f).To(24, -8, -0.04f).Lip(10, 0.6f, 0.16f, -1.1f).To(16, -14, -0.75f).To(50, -32, -0.58f).End(40, -19),
    ];
}
