/*
 * Shows a card with a picture and a video count, both fetched again at each showing, until it is
 * closed.
 */
namespace Vornhale.Gui;

/// <summary>A card that tells of an offer.</summary>
public sealed class GUIPiece_PushPromotion : GUIPiece
{
    const string PictureName = "Texture/Promotion/promotion";

    public Picture? mTexture;
    public Label? mCount;
    public GUIButton? closeButton;
    public GUITransition? m_transition;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(closeButton, OnCloseDelegate);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        m_transition?.Show();
        // A picture that cannot be found becomes Texture.Nothing instead of null.
        if (mTexture is not null) mTexture.texture = AssetStore.Load<Texture>(PictureName) ?? Texture.Nothing;
        // Without a manager the count reads 0.
        if (mCount is not null) mCount.text = (OrvikSDKManager.Instance?.GetVideoCount() ?? 0).ToString();
    }

    public void OnCloseDelegate(GUIButton button) => Hide();
}
