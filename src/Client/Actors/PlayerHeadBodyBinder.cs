namespace Client.Actors;

/// <summary>Where one of the heads goes on a body.</summary>
public sealed class PlayerHeadTdData
{
    public int index;

    /// <summary>The figure of the body whose bones move the head.</summary>
    public Figure? rootBone;
}

/// <summary>Stands on the bodies of players.</summary>
[TemplateComponent]
public sealed class PlayerTdShowMono : Behaviour
{
    public List<PlayerHeadTdData> listPlayerHeadData = [];

    public PlayerHeadTdData? getHeadTdDataByIndex(int index) => listPlayerHeadData.Find(one => one.index == index);
}

/// <summary>Hangs the head that a player has chosen on the bones of the body that the player wears. They may come in any order.</summary>
public sealed class PlayerHeadBodyBinder
{
    const string Tag = "[PlayerHeadBodyBinder] : ";

    PlayerTdShowMono? _body;
    Figure? _head;
    int _headIndex;

    public void setPlayerBody(SceneObject? model)
    {
        if (model == null)
            return;
        _body = model.GetInChildren<PlayerTdShowMono>(includeInactive: true).FirstOrDefault();
        if (_body == null)
            Log.Error($"{Tag}{model.Name} 上并没有挂脚本 PlayerTdShowMono, 请使用QXGame/资源制作辅助窗口，进行制作");
    }

    public void setPlayerHead(SceneObject? model, int headIndex)
    {
        if (model == null)
            return;
        _head = model.GetInChildren<Figure>(includeInactive: true).FirstOrDefault();
        _headIndex = headIndex;
        if (_head == null)
            Log.Error($"{Tag}{model.Name} 上并缺少 SkinnedMeshRender 组件，请确认资源的正确性");
    }

    public void doBind()
    {
        if (_body == null || _head == null)
            Log.Error($"{Tag}玩家头部身体绑定失败，请检查Log和资源");
        else if (_body.getHeadTdDataByIndex(_headIndex) is { } place)
            _head.Leader = place.rootBone;
        else
            Log.Error($"{Tag}在玩家身体上未获得到对应 Index : {_headIndex} 的头部数据，请确认资源或配置");
    }
}
