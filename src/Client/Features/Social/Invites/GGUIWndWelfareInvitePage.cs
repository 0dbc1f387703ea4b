/*
 * Shows the player's invite code, the score with its reward boxes, and the next reward for the
 * number invited. Draw rebuilds all of it from PlayerInviteComponent and the player's parameters.
 * The claim clicks merely send requests; their effect comes back as a changed parameter or box
 * list, which calls Draw again. Subscriptions last as long as one showing.
 */
namespace Client.Features.Social;

[Binding("gui/game_gui.qpk", "welfare_page_invite")]
public sealed class GGUIMonoInvite : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoRewardSlider scoreProgress;
    public Label txtInviteKey, txtScore, txtInvitedNum, txtInvitedNumReward;
    public GGUIMonoGetItemGrid monoRewardGrid;
    public SceneObject btnTakeReward, btnInvite, btnAcceptInvite, btnCopy;
    public List<SceneObject> stateHasInviteRewards = [], stateNoInviteRewards = [];
}

/// <summary>The player's code, and what inviting others has earned.</summary>
[Window]
public sealed partial class GGUIWndWelfareInvitePage : _A_GGUI_PrefabSubWnd<GGUIMonoInvite>
{
    [Part] GGUIWndRewardSlider scoreProgress;
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    static PlayerInviteComponent Invites => PlayerInviteComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    protected override void _onWndInitDoneQX()
    {
        // The boxes come from a table and are laid out once; the score and the taken boxes are
        // given in Draw.
        scoreProgress.setInit(Tables.inviteBoxRefCore.refList.Select(static box => new RewardBoxData(box.id, box.need_score)));
        scoreProgress.OnClickBox += OpenBox;
    }

    protected override void _onShowWndQX()
    {
        // Held in a local so that the handler is removed from the same component it was added to.
        var invites = Invites;
        invites.OnBoxListChged += Draw;
        scope.Token.Register(() => invites.OnBoxListChged -= Draw);
        // Covers score, number invited, inviter and last reward taken; the taken boxes are not
        // among the parameters and need the event above.
        ZRPlayer.instance.playerInfo.Watch(scope, Draw, PlayerInviteComponent.Params);
        Draw();
    }

    void Draw()
    {
        var player = ZRPlayer.instance.playerInfo;
        // Null once no tier follows the last one taken.
        var tier = Invites.NextTier;
        var score = player[EPlayerParam.INVITE_SCORE];
        var count = player[EPlayerParam.INVITED_NUM];
        wnd.txtInviteKey.Text = Invites.InviteKey;
        wnd.txtScore.Text = $"{score}";
        wnd.txtInvitedNum.Text = $"{count}";
        scoreProgress.setShowData(score, Invites.getTakenBoxList());
        wnd.btnTakeReward.Active = Invites.CanTakeTier;
        // Gives way to the take button while a reward waits, and needs the SDK besides.
        wnd.btnInvite.Active = !Invites.CanTakeTier && QXSDKMgr.instance.isUseSDK;
        // A cid below 1 counts as no inviter yet, so the button goes once one is stored.
        wnd.btnAcceptInvite.Active = player[EPlayerParam.INVITER_CID] < 1;
        KVCNVCommon.setGameObjEnable(wnd.stateHasInviteRewards, tier != null);
        KVCNVCommon.setGameObjEnable(wnd.stateNoInviteRewards, tier == null);
        // Without a tier there is no need_num or reward to read; the groups were already switched
        // above.
        if (tier == null)
            return;
        // Capped at the need: 7 invited for a tier of 5 reads 5 of 5, while txtInvitedNum still
        // says 7.
        wnd.txtInvitedNumReward.Say("#1invite_num_reward{0}/{1}", Math.Min(count, tier.need_num), tier.need_num);
        monoRewardGrid.showItemList(Tables.rewardMap.getRef(tier.reward_id)?.getPreviewItemList());
    }

    static void OpenBox(long id)
    {
        if (Tables.inviteBoxRefCore.getRef(id) is not { } box)
            return;
        // A box that can be taken is requested. One that is out of reach or already taken shows
        // its contents instead: with a score of 80, a box needing 100 opens the preview.
        if (Invites.CanTake(box))
            Invites.reqTakeBox(id);
        else if (Tables.rewardMap.getRef(box.reward_id) is { } reward)
            new GQueueAddNodeRewardPreviewNode(reward.getPreviewItemList()).Open();
    }

    [Click] void btnCopy() => ZRGCommon.copyStrToClipboard(Invites.InviteKey);
    [Click] void btnAcceptInvite() => new GQueueNodeAcceptInvite().Open();
    [Click] void btnTakeReward() => Invites.reqTakeInviteNumReward();
    [Click] void btnInvite() => CenterTip.Show("#1_player_coming_soon");
}
