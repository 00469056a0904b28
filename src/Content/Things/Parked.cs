using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// A parked vehicle, the rider's own or Gran's sledge. A rider who slides into it on his own feet sits in it; all others leave nothing but splinters.
/// </summary>
static class Parked
{
    static readonly Colour s_sign = Colour.Hex("#3E6EDC"), s_edge = Colour.Hex("#FFF8F0");

    [Asset("Course/parked")]
    static SceneObject Place() => Make.Template("parked")
        .Child("sign", new(-2.2f, 0, 2.4f), sign => sign.With<Upright>().Mesh(DrawSign, Make.Painted)
            .Child("letter", new(0, 5.5f, -0.22f), letter => letter.ReadBothWays(DrawLetter, Make.Painted)))
        .Child("place", Vector3.Zero, place => place.With<RandomPrefab>(parked => parked.prefabs = [Seat()]))
        .SweptAway("Effects/splinters");

    /// <summary>The vehicle is an object of its own, so that the parking sign stays when the vehicle is gone.</summary>
    static SceneObject Seat() => Make.Template("parked_vehicle")
        .Child("figure", Vector3.Zero, node => node.With<ModelRenderer>(figure =>
            (figure.model, figure.scale) = (Worn.ModelOf("Figures/vehicle"), DrawnSize.Figure)))
        .With<PlayerSkierMountTrigger>(seat =>
        {
            (seat.mountCategory, seat.prefab, seat.radius) = (Kinds.Vehicle, AssetStore.Load<Player>("Players/vehicle"), 1.4f);

            // Even a rider who falls into the seat stays in it.
            (seat.initialMountDelay, seat.instantMount) = (0, true);
            (seat.passEffect, seat.disableOnPass) = (AssetStore.Load<SceneObject>("Effects/splinters"), true);
        });

    static void DrawSign(FacetMesh m)
    {
        m.Limb(new(0, -1, 0), new(0, 4.6f, 0), 0.13f, 0.11f, RockDark, 6);
        m.Box(new(0, 5.5f, -0.05f), new(2.3f, 2.3f, 0.14f), s_edge);
        m.Box(new(0, 5.5f, -0.12f), new(2, 2, 0.14f), s_sign);
    }

    /// <summary>The letter that all languages park by.</summary>
    static void DrawLetter(FacetMesh m, int side)
    {
        m.Box(new(side * -0.35f, 0, 0), new(0.3f, 1.5f, 0.1f), s_edge);
        m.Box(new(side * 0.08f, 0.6f, 0), new(0.6f, 0.3f, 0.1f), s_edge);
        m.Box(new(side * 0.08f, -0.1f, 0), new(0.6f, 0.3f, 0.1f), s_edge);
        m.Box(new(side * 0.45f, 0.25f, 0), new(0.3f, 0.8f, 0.1f), s_edge);
    }

    [Asset("Stunts/mount_vehicle")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Kinds.Vehicle, "STUNT_MOUNT_VEHICLE");

    [Asset("Texts/parked")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_VEHICLE | Found a seat! | Platz gefunden! | Place trouvée ! | Posto trovato! | ¡Sitio encontrado! | 找到座位了！
        STUNT_MOUNT_VEHICLE_TRANSFER | Upgraded! | Umgestiegen! | Surclassé ! | Promosso! | ¡Ascendido! | 升舱了！
        STUNT_MOUNT_VEHICLE_AIR | Perfect parking! | Perfekt eingeparkt! | Créneau parfait ! | Parcheggio perfetto! | ¡Aparcamiento perfecto! | 完美停车！
        STUNT_MOUNT_VEHICLE_AIRTRANSFER | Valet service! | Parkservice! | Voiturier ! | Parcheggiatore! | ¡Aparcacoches! | 代客泊车！
        """);
}
