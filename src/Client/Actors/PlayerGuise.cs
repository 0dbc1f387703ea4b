namespace Client.Actors;

/// <summary>Lets the person on its object stand for the player, as the player is dressed when the place is entered.</summary>
[TemplateComponent]
public sealed class PlayerGuise : Behaviour
{
    protected override void OnEnable() => Guise.Wear(Object, ZRPlayer.instance.playerInfoComp.Figure);
}
