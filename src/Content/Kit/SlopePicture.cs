namespace Vornhale.Content;

/// <summary>Hangs up the picture of a piece when that is first laid. It is made beside the game, so that nobody waits at the start for what lies miles ahead.</summary>
sealed class SlopePicture : Component
{
    public Task<Mesh>? work;

    protected override void OnEnabled() => Object.Get<MeshRenderer>()!.mesh ??= work!.Result;
}
