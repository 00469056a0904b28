namespace Vornhale.Content;

/// <summary>A picture that is worked out beside the game.</summary>
/// <param name="start">Called by whoever first asks for the picture, on the game's own thread. What it begins may take its time.</param>
sealed class PaintedTexture(string name, int width, int height, Func<Task<uint[]>> start) : Texture(name, width, height)
{
    Task<uint[]>? m_work;

    Task<uint[]> Work => m_work ??= start();

    public override uint[] Pixels
    {
        get => Work.Result;
        set => m_work = Task.FromResult(value);
    }

    public override bool IsReady => Work.IsCompleted;
}
