using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Labels on the things that powerups have put on the course: they show who sent each thing.</summary>
public sealed class GUIPiece_GameNetPowerupLabels : GUIPiece
{
    public GUIWorldSpaceLabel? labelPrefab;

    readonly List<GUIWorldSpaceLabel> m_labels = [];

    /// <summary>Adds a label, which stays until it is told to hide.</summary>
    public GUIWorldSpaceLabel? AddLabel(string costumeIconName, string text, string powerupIconName, SceneObject followObject, Vector3 followPosOffset)
    {
        if (TransformUtils.Instantiate(labelPrefab, Object, linkParent: true, pooled: false) is not { } label) return null;
        label.Object.LocalScale = Vector3.One;

        // Players choose their own names, so colour marks in a name must have no effect.
        if (label.label is not null) label.label.colourMarks = false;
        (label.CostumeIconName, label.Text, label.IconName) = (costumeIconName, MatchNames.Shown(text), powerupIconName);
        if (label.Follower is { } follower) (follower.Target, follower.Offset) = (followObject, followPosOffset);
        label.ShowLabel();
        m_labels.Add(label);
        return label;
    }

    protected override void OnUpdate()
    {
        for (var i = m_labels.Count - 1; i >= 0; i--)
        {
            if (m_labels[i].OrNull() is { IsHidden: false }) continue;
            m_labels[i].OrNull()?.Object.Destroy();
            m_labels.RemoveAt(i);
        }
    }

    public void Reset()
    {
        foreach (var label in m_labels) label.OrNull()?.Object.Destroy();
        m_labels.Clear();
    }
}
