using System.Numerics;

namespace Vornhale.Content;

/// <summary>Keeps a figure in one pose, by its flags and its speed, so that the pose can be looked at by itself.</summary>
sealed class PoseHold : Component
{
    public string[] flags = [];
    public float speed;

    protected override void OnFrame()
    {
        if (Object.GetBelow<Animator>() is not { } animator) return;
        animator.SetFloat("speed", speed);
        foreach (var flag in flags) animator.SetBool(flag, true);
    }
}

/// <summary>Poses of the rider, side by side.</summary>
static class PoseSheet
{
    [Asset("Sheets/skier")]
    static SceneObject Skier()
    {
        var sheet = Make.Template("skier");
        string[][] poses =
        [
            ["on_ground"], ["on_ground", "0.6"], ["on_ground", "1"], ["on_ground", "push"], ["on_ground", "grind"],
            ["air"], ["football_jump"], ["is_rotating"], ["trick_up"], ["trick_down"],
            ["trick_left"], ["trick_right"], ["tumble"], ["caught"], ["on_ground", "push", "grind"],
        ];
        var model = Worn.ModelOf("Figures/skier");
        for (var i = 0; i < poses.Length; i++)
        {
            var flags = poses[i];
            sheet.Child("pose", new Vector3(i % 5 * 5.2f, -(i / 5) * 4.6f, 0), o => o.With<ModelRenderer>(r => r.model = model).With<PoseHold>(p =>
            {
                p.flags = flags;
                p.speed = float.TryParse(flags[^1], out var speed) ? speed : 0.2f;
            }));
        }
        return sheet;
    }

    /// <summary>A few creatures, and a rider in the saddle: on the ground, in the air, and doing a trick.</summary>
    [Asset("Sheets/creatures")]
    static SceneObject Creatures()
    {
        var sheet = Make.Template("creatures");
        string[] names = ["penguin", "yeti", "reindeer", "horse", "rider_seated"];
        string[] flags = ["on_ground", "air", "trick"];
        for (var i = 0; i < names.Length; i++)
        {
            var model = Worn.ModelOf("Figures/" + names[i]);
            for (var k = 0; k < flags.Length; k++)
            {
                var flag = flags[k];
                sheet.Child("pose", new Vector3(i * 6.4f, -k * 6, 0), o => o.With<ModelRenderer>(r => r.model = model).With<PoseHold>(p => p.flags = [flag]));
            }
        }
        return sheet;
    }
}
