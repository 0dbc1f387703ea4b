namespace Client.Features.Heroes;

/// <summary>The page of one of the player's heroes. Its tabs and dialogs are all about him.</summary>
[Page(EMainUIView.HERO_INFO, typeof(GGUIWndHeroInfo))]
public sealed partial class GUIAddSceneHeroInfo : _A_AdditionMainUIScene
{
    public HeroInfo heroInfo { get => field ?? PlayerHeroComponent.instance.heroes[0]; internal set; }

    [JumpTarget(EMainNodeEffectOp.HERO_INFO)]
    internal static void Open(long heroId)
    {
        if (PlayerHeroComponent.instance.getHeroInfo(heroId) is { } hero)
            new GQueueMainNodeHeroInfo(hero).Open();
    }

    [Node("GQueueMainNodeHeroInfo", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    [Node("GQueueAddNodeHeroInfo", NeedEnterLastNode = false, isOnlyUINode = false)]
    public void setShowParam(HeroInfo hero)
    {
        if (IsShow)
            WinMsg.SendMsg(WinMsgType.ON_HERO_QUICK_SELECT_HERO, hero);
        heroInfo = hero;
    }

    public void showHeroQuickSelectList() => _ = Offer(GGUIWndHeroQuickSelectList.instance);
}

partial class GQueueMainNodeHeroInfo
{
    /// <summary>The player comes back to whom they left, who may be another than they came for.</summary>
    HeroInfo? _left;

    public override void EnterNode()
    {
        base.EnterNode();
        if (_left != null)
            GUIAddSceneHeroInfo.instance.setShowParam(_left);
    }

    public override Task doQuitNode()
    {
        _left = GUIAddSceneHeroInfo.instance.heroInfo;
        return base.doQuitNode();
    }

    public override void onRollBackQuit() => GGUIWndHeroInfo.instance.onDoUIRollBack();
}
