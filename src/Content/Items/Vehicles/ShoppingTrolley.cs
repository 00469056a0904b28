/*
 * Builds a shopping trolley as a vehicle that pays coins for smashed rocks. Figure draws the
 * basket, frame and handle as one mesh, then adds four castors, each a chain of three nodes:
 * castor, fork and wheel. The chain keeps two motions apart, since the wobble clip turns a fork
 * while Rolls turns the wheels inside the forks. Rolls finds the wheels by name, so the names
 * built in the loop and the list at the end have to match.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A shopping trolley to ride in. One of its wheels wobbles.</summary>
static class ShoppingTrolley
{
    static readonly Colour s_wire = Colour.Hex("#D5DFF2"), s_frame = Colour.Hex("#8E9CC4"), s_red = Colour.Hex("#E8483A"), s_rubber = Palette.Dark,
        s_hub = Colour.Hex("#FFC93E");

    [Asset("Items/vehicle/trolley")]
    static SceneObject Item() => Goods.Vehicle("Item_Vehicle_Trolley", 800, Figure)
        .Does<Modifier_PlayerHitHazardCoins>("STAT_ROCKS", m => (m.hazardCategories, m.effect) =
        ([Kinds.Rock], AssetStore.Load<SceneObject>("Effects/coin_glitter")));

    static SceneObject Figure()
    {
        var trolley = Make.Template("trolley").Mesh(m =>
        {
            // A wire basket, which is larger at the top.
            ReadOnlySpan<(float Height, float Back, float Front, float Side)> hoops = [(0.62f, -0.62f, 0.95f, 0.42f), (0.94f, -0.72f, 1.1f, 0.48f),
                (1.28f, -0.82f, 1.28f, 0.55f)];
            foreach (var (height, back, front, side) in hoops)
            {
                // Only the top hoop, at 1.28, passes the test and gets the thicker wire of a rim.
                var thick = height > 1.2f ? 0.06f : 0.03f;
                foreach (var z in (ReadOnlySpan<float>)[-side, side]) m.Limb(new(back, height, z), new(front, height, z), thick, thick, s_wire, 5);
                foreach (var x in (ReadOnlySpan<float>)[back, front]) m.Limb(new(x, height, -side), new(x, height, side), thick, thick, s_wire, 5);
            }
            for (var i = 0; i <= 7; i++)
            {
                // The 7f keeps this from being whole-number division, which would give 0 for each
                // wire but the last. The wires run from the lowest hoop to the highest and repeat
                // the numbers of both, so change them together with the table. The middle hoop is
                // close to halfway, at (0.94 - 0.62) / 0.66 = 0.48, and its sizes are chosen to
                // touch the wires there.
                var share = i / 7f;
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    m.Limb(new(MathUtils.Lerp(-0.62f, 0.95f, share), 0.62f, side * 0.42f), new(MathUtils.Lerp(-0.82f, 1.28f, share), 1.28f, side * 0.55f),
                        0.022f, 0.022f, s_wire, 4);
            }
            m.Box(new(0.16f, 0.6f, 0), new(1.6f, 0.05f, 0.84f), s_frame);

            // The frame below, and the handle that nobody holds.
            foreach (var side in (ReadOnlySpan<float>)[-0.44f, 0.44f])
            {
                m.Limb(new(-0.8f, 0.3f, side), new(1, 0.3f, side * 0.8f), 0.05f, 0.05f, s_frame, 5);
                m.Limb(new(-0.8f, 0.3f, side), new(-0.72f, 0.64f, side), 0.05f, 0.05f, s_frame, 5);
                m.Limb(new(-0.8f, 1.26f, side), new(-1.16f, 1.5f, side), 0.05f, 0.05f, s_frame, 5);
            }
            m.Limb(new(-1.16f, 1.5f, -0.56f), new(-1.16f, 1.5f, 0.56f), 0.085f, 0.085f, s_red, 7);
            // The sign is turned by -0.4 so that it leans forward at the top, much like the
            // basket's front, which goes from 0.95 to 1.28.
            m.Box(new(1.3f, 1.05f, 0), new(0.05f, 0.34f, 0.7f), s_red, -0.4f);
        });
        for (var i = 0; i < 4; i++)
        {
            // The first two wheels are at the back and the even ones at negative Z, so i = 2 is at
            // the front on the negative side.
            var wheel = trolley.Node("castor", new(i < 2 ? -0.72f : 0.86f, 0.32f, i % 2 == 0 ? -0.42f : 0.42f));
            var fork = wheel.Node("fork", Vector3.Zero).Mesh(m => m.Limb(Vector3.Zero, new(-0.06f, -0.18f, 0), 0.06f, 0.05f, s_frame, 5));
            // The wheel's number is in its name because Rolls looks for it from the whole trolley;
            // castor and fork can share their names, as the clip is played on a single castor and
            // finds the fork below that.
            fork.Node("wheel_" + i, new(-0.06f, -0.17f, 0)).Mesh(m =>
            {
                m.Limb(new(0, 0, -0.05f), new(0, 0, 0.05f), 0.16f, 0.16f, s_rubber, 9);
                m.Limb(new(0, 0, -0.06f), new(0, 0, 0.06f), 0.08f, 0.08f, s_hub, 5);
                // This block sits off the axle and shows that the wheel is turning; the round
                // parts alone would hardly give it away.
                m.Box(new(0, 0.1f, 0), new(0.04f, 0.06f, 0.13f), s_hub);
            });

            // There is always one wheel that wobbles.
            if (i == 2)
                wheel.Plays(new Clip("wobble", 0.24f, loops: true)
                    .Turn("fork", (0, new Vector3(0, -48, 0)), (0.07f, new(0, 30, 0)), (0.13f, new(0, -20, 0)), (0.19f, new(0, 55, 0)),
                    (0.24f, new(0, -48, 0))));
        }
        // The 0.16 repeats the radius of the tyre. If the two differed, the wheels would seem to
        // slip over the snow.
        return trolley.AddVehicleParts(new(-0.3f, 0.96f, 0), feet: new(1.05f, 1.36f, 0)).Rolls(0.16f, "wheel_0", "wheel_1", "wheel_2", "wheel_3");
    }

    /// <summary>
    /// STAT_ROCKS is the line that Item shows for its coins from rocks, and must be spelled the
    /// same there.
    /// </summary>
    [Asset("Texts/vehicle_trolley")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_TROLLEY_NAME | Off Your Trolley | Einkaufswahn | Chariot sans frein | Fuori di carrello | Un carro de locura | 购物车狂人
        ITEM_VEHICLE_TROLLEY_DESC | Pulls to the left. Everything pulls to the left. | Zieht nach links. Alles zieht nach links. | Tire à gauche. Tout tire à gauche. | Tira a sinistra. Tira tutto a sinistra. | Se va a la izquierda. Todo se va a la izquierda. | 它总往左偏，一切都往左偏。
        ITEM_VEHICLE_TROLLEY_FLAVOUR | There is still a coin in it. | Der Euro steckt noch drin. | Le jeton est encore dedans. | La moneta è ancora dentro. | La moneda sigue dentro. | 投的硬币还在里面。
        STAT_ROCKS | Smashed rocks pay | Zerbrochene Felsen zahlen | Les rochers brisés paient | Le rocce rotte pagano | Las rocas rotas pagan | 撞碎岩石得金币
        """);
}
