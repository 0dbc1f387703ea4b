namespace Client.Features.Chapters;

/// <summary>A thing of the 3D world on which a tap begins the battle, if the player has a soldier.</summary>
[TemplateComponent]
public sealed class TDChapterClickEnter : _ATDClickMono
{
    protected override void _onClick()
    {
        if (ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER) < 1)
            ZRPlayer.instance.rescourceComp.popResourceNotEnough(ECurrency.SOLDIER);
        else
            GQueueMainNodeBattle.Open();
    }
}

/// <summary>What the authors of a map note on the object of a point.</summary>
[TemplateComponent]
public sealed class TDChapterPointView : Behaviour
{
    public long chapterPointId, preChapterPointId;
    public List<SceneObject> clearShowList = [], curShowList = [], lockShowList = [];
    public string showText = "";
    public float originalScale = 1;
}
