namespace Client.UI;

/// <summary>Hides objects once the player drags something, such as the hint to do so.</summary>
[TemplateComponent]
public sealed class PTBSpecialDragDeal : Behaviour
{
    public List<SceneObject> hideGoList = [];
    public SceneObject? dragGo;

    protected override void OnStart() => KVCNVCommon.combineBeginDrag(dragGo, _ => KVCNVCommon.setGameObjEnable(hideGoList, false));
}
