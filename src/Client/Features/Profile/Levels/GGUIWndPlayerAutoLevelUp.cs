/*
 * Announces levels gained, in one window for all that are still untold. Check queues a notice when
 * there is a new level, and Tell builds the node once the notice has its turn. setShowData fills
 * in the texts and rewards, and _onShowWndQX starts the figure, the sound and the reading timer.
 * When the node closes before IsRead is set, onCloseQuit makes the levels untold again and queues
 * another notice.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_upgrade_succeed")]
public sealed class GGUIMonoPlayerAutoLevelUp : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGoToWear;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoPlayerIcon monoIcon;
    public GGUIMonoPlayerLevelUpContainer monoPlayerLevelUpContainer;
    public Label texUnlockTip, texCurLevelName, txtNewIconOrClothShow;
    public List<SceneObject> listUnlockTipEmptyHide = [], listNewIconOrClothShow = [];
}

/// <summary>Tells of all levels since the last that was told.</summary>
public sealed class NoticeDealer_PlayerAutoLevelUp() : NodeNotice(Tell)
{
    /// <summary>
    /// The notice carries no levels. Tell reads them when it runs, so levels gained while it waits
    /// are covered too.
    /// </summary>
    public static void Check()
    {
        if (Looks.HasNewLevel)
            ZRUINoticeMgr.instance.addDealer(
                new NoticeDealer_PlayerAutoLevelUp { Subject = typeof(NoticeDealer_PlayerAutoLevelUp), WaitsForGuide = true });
    }

    /// <summary>
    /// Asks again, since the levels may have been told by now; null then means there is nothing to
    /// open.
    /// </summary>
    static GQueueAddNodePlayerAutoLevelUp? Tell() =>
        Looks.HasNewLevel ? new GQueueAddNodePlayerAutoLevelUp(Looks.getPlayerLastLevel(), ZRPlayer.instance.level) : null;
}

/// <summary>Celebrates a new level.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerAutoLevelUp : _A_GGUI_Wnd<GGUIMonoPlayerAutoLevelUp>
{
    /// <summary>
    /// Closing before this time has passed counts as unread, unless btnGoToWear was pressed.
    /// </summary>
    const double ReadingTime = 0.8;

    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndPlayerIcon monoIcon;
    [Part] GGUIWndPlayerLevelUpContainer monoPlayerLevelUpContainer;

    /// <summary>It has stood there for a moment, or the player has gone on from it.</summary>
    internal bool IsRead { get; private set; }

    [Node("GQueueAddNodePlayerAutoLevelUp", NeedAutoRemove = true, isOnlyUINode = false)]
    public void setShowData(int oriLevel, int curLevel)
    {
        // The window instance is used again, so an earlier showing could otherwise pass as the
        // reading of this one.
        IsRead = false;
        if (Refdata.playerLevelMap.getRef(oriLevel) is not { } old || Refdata.playerLevelMap.getRef(curLevel) is not { } now)
            return;
        monoPlayerLevelUpContainer.setInfo(old, now, isGained: true);
        wnd.texCurLevelName.Text = Text("#1_{0}·{1}", Text("#1_level", curLevel), Text(now.name));
        // Covers the levels after the old one up to and including the new: from 3 to 5 the range
        // starts at 4 and counts 2, giving 4 and 5. The new level must not lie more than zero
        // below the old, as a negative count throws.
        var news = Enumerable.Range(oriLevel + 1, curLevel - oriLevel)
            .SelectMany(static level => Refdata.playerLevelMap.getRef(level)?.unlock_system_args ?? [])
            .Where(ZRPlayer.instance.funcUnlockComp.IsForPromotion)
            .Select(static name => Text(name))
            .ToList();
        wnd.texUnlockTip.Text = news.Count == 0 ? "" : Text("#1_level_unlocks", Listed(news));
        KVCNVCommon.setGameObjEnable(wnd.listUnlockTipEmptyHide, wnd.texUnlockTip.Text != "");
        // Only the row of the level reached is asked, not those passed on the way. An id of 0
        // means no gift, and a look without a name is dropped, so the length is 0, 1 or 2 and
        // picks the text below.
        object?[] gifts =
        [
            .. new Look[]
            {
                new(EPlayerAttiredTabType.HEADFRAME, now.player_icon_bgk_id),
                new(EPlayerAttiredTabType.FASHION, now.fashion_id),
            }
                .Where(static look => look.Id != 0)
                .Select(static look => look.Facts?.Name)
                .OfType<string>(),
        ];
        KVCNVCommon.setGameObjEnable(wnd.listNewIconOrClothShow, gifts.Length > 0);
        if (gifts.Length > 0)
            wnd.txtNewIconOrClothShow.Text = Text(gifts.Length == 1 ? "#1_player_outfit_upgrade_1" : "#1_player_outfit_upgrade_2", gifts);
    }

    protected override void _onShowWndQX()
    {
        monoTdShow.ShowOwn(scope);
        monoIcon.setSelfInfo();
        scope.Run(async () =>
        {
            await scope.Wait(ReadingTime);
            IsRead = true;
        });
        // Runs apart from the timer above, so waiting for the figure doesn't put off the moment at
        // which the window counts as read.
        scope.Run(async () =>
        {
            await ShowcaseUtil.Filled(scope);
            scope.playUISfx(Sfx.LevelUp, monoTdShow.go);
        });
        scope.TakeNextKey(wnd.btnClose);
    }

    [Click]
    void btnGoToWear()
    {
        // The press may come before the reading time is over, and leaving unread would bring the
        // same notice back.
        IsRead = true;
        // The state is set before the profile opens, so that the attire strip can be found
        // unfolded there.
        ClientData_PlayerInfoOutFitPart.instance.setIsShow(true);
        new GQueueMainNodePlayerDetail().Open();
    }
}

partial class GQueueAddNodePlayerAutoLevelUp
{
    // At a logout there is another player by the time it closes.
    readonly PlayerInfoComponent _looks = Looks;

    /// <summary>What was pressed just before it came may open only now, and take it away unread.</summary>
    public override void onCloseQuit()
    {
        if (GGUIWndPlayerAutoLevelUp.instance.IsRead)
            return;
        // Has to come before Check, which queues a notice only while HasNewLevel holds. It goes to
        // the component kept since the node was made, whereas Check asks the present player's.
        _looks.TellAgainFrom(oriLevel);
        NoticeDealer_PlayerAutoLevelUp.Check();
    }
}
