namespace Vornhale.Content;

/// <summary>One body for everything that the shop sells to sit in. It lasts until the first hit.</summary>
static class Vehicle
{
    [Asset("Players/vehicle")]
    static SceneObject Body() => Mounts.Ride(Kinds.Vehicle, 0.8f, 62, "STUNT_TRICK_VEHICLE").Object;

    [Asset("Stunts/glide_vehicle")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Vehicle);

    [Asset("Texts/vehicle")]
    static TextTable Texts() => new("""
        STUNT_TRICK_VEHICLE | No hands! | Freihändig! | Sans les mains ! | Senza mani! | ¡Sin manos! | 双手脱把！
        """);
}
