namespace Client.UI;

/// <summary>The two actors that a player is made of, for one show. They are joined once both stand.</summary>
sealed class PlayerFigure(PlayerFashionRefObj fashion, PlayerChooseActorRefObj face)
{
    readonly PlayerHeadBodyBinder _binder = new();
    readonly GActorIndex? _head = fashion.getHeadActor(face.player_param_fashion_subscript);
    int _arrived;

    public IReadOnlyList<GActorIndex?> Actors => [fashion.show_res, _head];

    public void Take(SceneObject actor, GActorIndex index)
    {
        if (index.Equals(fashion.show_res))
            _binder.setPlayerBody(actor);
        else if (index.Equals(_head))
            _binder.setPlayerHead(actor, face.player_param_fashion_subscript);
        else
        {
            Log.Error("创建玩家形象的时候有什么奇怪的东西混进来了，通知程序检查");
            return;
        }
        if (++_arrived == 2)
            _binder.doBind();
    }
}
