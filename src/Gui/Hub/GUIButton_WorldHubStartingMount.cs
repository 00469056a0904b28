/*
 * Lets the player step through the starting mounts and keeps the sign's model and its bundle
 * references matched to the mission's choice. A press advances the mission's selection and calls
 * UpdateSign, which swaps the references and hides the model. OnFrame then waits until the bundles
 * are loaded, shows the model and plays a punch. It also compares the mount each frame, so a
 * selection changed elsewhere reaches the sign too.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The signpost with the mount on which the next run begins. Each press chooses the next mount.</summary>
public sealed class GUIButton_WorldHubStartingMount : GUIButton
{
    public ModelRenderer? signModel;
    public float punchDuration = 0.5f, punchScale = 1.25f;

    MissionStartingMount? m_mountConfig;
    IReadOnlyList<Bundle> m_signBundles = [];

    protected override void DoClick()
    {
        if (Mission.Instance is not { } mission) return;
        mission.SelectNextStartingMount();
        mission.GetCurrentStartingMountConfig()?.SendVOEvent2D(VOEvent.Select);
        UpdateSign();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        signModel?.Object.SetActive(false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Clearing both fields after the release keeps a later removal from releasing the same
        // bundles twice, and lets the first frame after enabling see a different mount and rebuild
        // the sign.
        BundleManager.RemoveReference(m_signBundles, this);
        (m_mountConfig, m_signBundles) = (null, []);
    }

    /// <summary>Puts the current mount on the sign, which stays hidden until the mount's model is loaded.</summary>
    public void UpdateSign()
    {
        BundleManager.BeginReferenceScope(Name);
        // Must run before m_signBundles is overwritten, as that field is the only record here of
        // which bundles this button holds.
        BundleManager.RemoveReference(m_signBundles, this);
        m_mountConfig = Mission.Instance?.GetCurrentStartingMountConfig();
        if (signModel is not null) signModel.model = m_mountConfig?.signModel;
        m_signBundles = m_mountConfig?.signBundles ?? [];
        BundleManager.AddReference(m_signBundles, this);
        BundleManager.EndReferenceScope(Name);
        signModel?.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (Mission.Instance is not { } mission) return;
        if (mission.GetCurrentStartingMountConfig() != m_mountConfig)
        {
            UpdateSign();
        }
        else if (m_mountConfig is not null && signModel is { Object.ActiveSelf: false } && BundleManager.IsLoaded(m_signBundles))
        {
            // Showing the model makes the condition above false, so the punch plays once per
            // UpdateSign and not on every frame.
            signModel.Object.SetActive(true);
            Tween.StopAll(Object);
            Object.LocalScale = Vector3.One;
            Tween.Scale(Object, new Vector3(punchScale), punchDuration).Ease(EaseKind.Punch);
        }
    }
}
