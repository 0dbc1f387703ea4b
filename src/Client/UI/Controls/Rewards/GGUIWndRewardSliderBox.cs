/*
 * Draws one box on a bar of progress, which calls Place first, since setInfo compares the current
 * value with the points stored there, and setInfo again with each new value.
 */
namespace Client.UI;

public enum ERewardSliderBoxType { NONE, RECEIVED, CAN_RECEIVED, UN_RECEIVE }

public sealed class GGUIMonoRewardSliderBox : _A_GGUI_BasicUIWndMono
{
    public Label txtPointValue;
    public SceneObject btnBox;

    /// <summary>The three looks, and the picture of the box in each.</summary>
    public SceneObject goReceived, goCanReceive, goUnReceive;
    public List<Image> imgIcon = [];
}

[Window]
public sealed partial class GGUIWndRewardSliderBox : _A_GGUI_SubWnd<GGUIMonoRewardSliderBox>
{
    long _pointValue;

    public long Id { get; private set; }

    /// <param name="share">How far along the bar it stands.</param>
    public void Place(RewardBoxData data, float share)
    {
        Id = data.id;
        _pointValue = data.pointValue;
        wnd.txtPointValue.Text = $"{data.pointValue}";
        // Both anchors get the same X, so the box stands at one point of its parent's width: 30 of
        // 120 points gives 0.25.
        rectTransform.AnchorMin = rectTransform.AnchorMax = rectTransform.AnchorMin with { X = share };
        if (data.icon.isValid())
            wnd.imgIcon.ForEach(image => image.Show(data.icon));
    }

    public void setInfo(long curValue, bool isReceive)
    {
        // Received wins over reached, so an opened box isn't offered again. Reaching the exact
        // value is enough: at 50 points a box of 50 can be received, one of 51 can't.
        var state =
            isReceive ? ERewardSliderBoxType.RECEIVED
            : curValue >= _pointValue ? ERewardSliderBoxType.CAN_RECEIVED
            : ERewardSliderBoxType.UN_RECEIVE;
        wnd.goReceived.Active = state == ERewardSliderBoxType.RECEIVED;
        wnd.goCanReceive.Active = state == ERewardSliderBoxType.CAN_RECEIVED;
        wnd.goUnReceive.Active = state == ERewardSliderBoxType.UN_RECEIVE;
    }
}
