namespace Client.UI;

/// <summary>A clip, and when it may be played. It stops the others of its player.</summary>
public sealed class GGUIMonoPlayAnimationControlerInfo
{
    public string animationName = "", clickConditionStr = "";

    public PlayerConditionGroupObj clickCondition =>
        field ??= PlayerConditionGroupObj.readConditionGroupList(clickConditionStr, "custAniB");

    public bool playAni(ClipPlayer? animation)
    {
        if (!animation.Exists() || !clickCondition.IsEnable())
            return false;
        animation.Play(animationName);
        return true;
    }
}

/// <summary>Plays the first clip whose condition holds, or tells that there is none.</summary>
[TemplateComponent]
public class GGUICustomMonoAnimationBtn : CustomButton
{
    public ClipPlayer? playAnimationObj;
    public List<GGUIMonoPlayAnimationControlerInfo> playInfoList = [];
    public string noticeTxt = "";

    protected override void Click()
    {
        if (!playInfoList.Exists(info => info.playAni(playAnimationObj)))
            Explain(noticeTxt);
    }
}

/// <summary>Goes round its clips, one a click. The first is how things stand at the beginning.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoAnimationLoopBtn : GGUICustomMonoAnimationBtn
{
    int _current;

    protected override void Click()
    {
        for (var step = 1; step < playInfoList.Count; step++)
            if ((_current + step) % playInfoList.Count is var next && playInfoList[next].playAni(playAnimationObj))
            {
                _current = next;
                return;
            }
    }
}
