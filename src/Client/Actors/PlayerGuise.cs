namespace Client.Actors;

/// <summary>Lets the person on its object stand for the player, who may change clothes while the place stays loaded.</summary>
[TemplateComponent]
public sealed class PlayerGuise : Behaviour
{
    Scope? _life;

    protected override void OnEnable()
    {
        _life = new();
        ZRPlayer.instance.playerInfo.Watch(_life, Dress, EPlayerParam.FASHIONID);
        Dress();
    }

    protected override void OnDisable() => _life?.End();

    void Dress() => Guise.Wear(Object, ZRPlayer.instance.playerInfoComp.Figure);
}
