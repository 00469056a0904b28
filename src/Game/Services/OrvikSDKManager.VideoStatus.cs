namespace Vornhale.Game;

public sealed partial class OrvikSDKManager
{
    /// <summary>What a video is watched for.</summary>
    public enum VideoStatus { RELIVE = 0, DOUBLECOIN = 1, CHANGEMISSION = 2, BUFFER = 3, FREETOKEN = 4 }

    public enum EventKind { NONE = 0, CLICK = 1, CLICK_PURCHASE = 2, PURCHASE_SUCCESS = 3 }
}
