namespace Client.Features.City;

/// <summary>The door of a building: a tap leads to its feature, or shows what is missing for it.</summary>
[TemplateComponent]
public sealed class CityEntrance : _ATDPressDragStartMono
{
    static readonly Color s_pressed = new(1, 0.93f, 0.7f, 0.28f);

    [Field] public EMainNodeEffectOp leadsTo;

    /// <summary>What the player must have reached.</summary>
    [Field] public EFunctionType function;

    protected override void _onPress() => Object.Get<Model>()?.Flash = s_pressed;
    protected override void _onUnPress() => Object.Get<Model>()?.Flash = Color.Clear;
    protected override void _onDragStart() => _onUnPress();

    protected override void _onClick()
    {
        if (function != EFunctionType.NONE && ZRPlayer.instance.funcUnlockComp.getFuncUnlockInfo(function) is { isUnloock: false } info)
            new GQueueAddNodeFunctionPreview(info, Object.GetInChildren<CityBuildingPosTagMono>().FirstOrDefault()).Open();
        else
            QXGame.instance.enterUIMainNodeShow(leadsTo);
    }
}
