/*
 * Puts decrees before the player one by one and plays out what each answer does. Answer sends the
 * choice through PlayerAffairComponent and locks the buttons. The component then stores the new
 * decree and raises ON_DECREE_UPDATE, upon which tips appear, icons fly and the gauges move. Only
 * after that does _refreshView turn up the next decree and unlock the buttons; a refusal unlocks
 * them straight away through Revive.
 */
using System.Numerics;
using Client.Features.City;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_decree")]
public sealed class GGUIMonoDecree : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnDecreeNo, btnDecreeYes, goMask;
    public Label txtTribalName, txtCurDecree, txtDecreeDesc, txtDecreeTitle;
    public RawImage imgDecreePic;
    public _TKVCNVMonoContainerWnd<GGUISubMonoDecree> monoGauges;

    /// <summary>Turns the next decree up.</summary>
    public ClipPlayer cardAnimation;
    public GGUISubMonoDecreeResultItem monoTip;
    public List<UIRect> rectTipPosList = [];
    public GGUISubMonoSingleIcon monoCloneItem;
    public float rewardInterval = 0.2f, flyTime = 0.5f;
}

/// <summary>One decree after another, each to be granted or refused. What an answer changes flies into the gauges.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDecree : FullPageWnd<GGUIMonoDecree>
{
    [Part] Container<AffairClassRefObj, GGUISubWndDecree> monoGauges;
    [Part] FloatingTips<GGUISubWndDecreeResultItem> monoTip;

    /// <summary>
    /// Set with each decree update. Once true it keeps the buttons locked and the card from
    /// turning.
    /// </summary>
    bool _isFinal;

    /// <summary>Ends when the changes of the last answer have been seen, or can't be.</summary>
    internal Task Changes { get; private set; } = Task.CompletedTask;

    /// <summary>False while the last answer does its work, and after the final one.</summary>
    bool CanAnswer
    {
        get;
        set
        {
            // After the final decree even true becomes false, so Revive can lift the mask without
            // letting the player answer again.
            field = value && !_isFinal;
            wnd.btnDecreeYes.Grey(!field);
            wnd.btnDecreeNo.Grey(!field);
        }
    }

    static PlayerAffairComponent Affair => PlayerAffairComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// The cells are filled here once, in the order of their class; later refreshes only set their
    /// values.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoGauges.Show(Tables.affairClassRefCore.refList
        .Where(static row => row.class_type != EAffairClass.NONE)
        .OrderBy(static row => row.class_type));

    protected override void _onShowWndQX()
    {
        // Taken back in _onHideWndQX. Without that pair, each showing would add one more call of
        // Revive per refusal.
        Affair.Refused += Revive;
        _isFinal = false;
        _refreshView();
    }

    protected override void _onHideWndQX() => Affair.Refused -= Revive;

    void Revive()
    {
        CanAnswer = true;
        wnd.goMask.Active = false;
    }

    /// <summary>
    /// While an answer does its work this is passed over, since a refresh would cut off the moving
    /// gauges and swap the card too early. _selectResultShowTips refreshes at its end anyway.
    /// </summary>
    [Listen(WinMsgType.ON_AFFAIR_UPDATE)]
    void OnRetold()
    {
        if (CanAnswer)
            _refreshView();
    }

    void _refreshView()
    {
        // Comes before the checks below, so that an early return can't leave the mask up.
        Revive();
        if (Affair.CurDecreeInfo is not { } info)
        {
            if (Affair.TribeId != 0)
                Log.Warning("服务端下发curDecreeInfo is null.");
            return;
        }
        if (Tables.tribeRefCore.getRef(Affair.TribeId) is { } tribe)
            wnd.txtTribalName.Say(tribe.tribe_name);
        else
            Log.Error($"找不到部族数据，部族ID: {Affair.TribeId}");

        var most = Tables.general?.affair_decree_max_num ?? 0;
        // The count is of decrees already answered, so the one on show is the next: 3 answered of
        // 10 reads 4/10. After the final answer nothing is added, and the number never passes the
        // maximum.
        wnd.txtCurDecree.Say("#1_{0}/{1}", Math.Min(info.dealedCount + (_isFinal ? 0 : 1), most), most);
        // The values are indexed by the number of the class; one that is missing from the list
        // counts as 0.
        foreach (var gauge in monoGauges.Cells)
            gauge.Jump(info.curValues.ElementAtOrDefault((int)gauge.Data.class_type));
        if (Tables.affairDecreeRefCore.getRef(info.curDecreeId) is not { } row)
        {
            Log.Error($"政令不存在， 政令ID：{info.curDecreeId}");
            return;
        }

        wnd.txtDecreeTitle.Say(row.decree_title);
        wnd.imgDecreePic.Show(row.tex_bg);
        if (row.decree_text_list.ElementAtOrDefault(info.textIndex) is { } text)
            wnd.txtDecreeDesc.Say(text);
        else
            Log.Error($"服务端随机政令Id:{row.id}文本下标出错, index :{info.textIndex}, 配置信息条数 count :{row.decree_text_list.Count} ");
        if (_isFinal)
            return;
        wnd.cardAnimation.Play();
        Button.Renew(wnd.Rect);
    }

    [Listen(WinMsgType.ON_DECREE_UPDATE)]
    void _onUpdateDecree(bool isFinal)
    {
        _isFinal = isFinal;
        CanAnswer = false;
        wnd.goMask.Active = true;
        // The task is kept in Changes because onAffairFinished waits for it before it brings the
        // verdict.
        scope.Run(() => Changes = _selectResultShowTips(scope));
    }

    async Task _selectResultShowTips(Scope show)
    {
        using var moment = show.Inner();
        moment.TakeEyes();
        // reqDealDecree has kept the decree as it was, and onCurDecreeUpdated has stored the new
        // one before raising the message, so the two can be compared here.
        var (old, now) = (Affair.lastSelectDecreeInfo, Affair.CurDecreeInfo!);
        var row = Tables.affairDecreeRefCore.getRef(old?.curDecreeId ?? 0);
        // Takes the classes that the chosen answer lists for the old decree and drops those whose
        // value is the same as before. A class that went from 5 to 7 gives value 7 and step 2.
        var changes =
            from moved in (Affair.lastSelectResult ? row?.yes_list : row?.no_list) ?? []
            join gauge in monoGauges.Cells on moved.classType equals gauge.Data.class_type
            let value = now.curValues[(int)moved.classType]
            where value != old!.curValues[(int)moved.classType]
            select (gauge, value, step: value - old!.curValues[(int)moved.classType]);
        // The order counts only the classes that have changed, so the tips take the first places
        // without gaps. All run side by side, and the refresh waits for the slowest.
        await Task.WhenAll(changes.Select((change, order) => ShowChange(show, change.gauge, change.value, change.step, order)));
        _refreshView();
    }

    async Task ShowChange(Scope show, GGUISubWndDecree gauge, int value, int change, int order)
    {
        // With an interval of 0.2 the first starts at once, the second after 0.2 seconds and the
        // third after 0.4.
        await show.Wait(wnd.rewardInterval * order);
        if (wnd.rectTipPosList.ElementAtOrDefault(order) is { } place && monoTip.Show(place) is { } tip)
        {
            tip.setData(gauge.Data, change);
            await show.Wait(tip.disableTime);
            await _flyItem(show, gauge.Data.icon_bg, place.Position, gauge.wnd.imgIcon.Transform.Position);
        }
        // Reached without a tip too: if there is no place for this order, the gauge moves after
        // the stagger alone.
        await gauge.setProgress(value);
    }

    async Task _flyItem(Scope show, GSpriteIndex icon, Vector3 from, Vector3 to)
    {
        var flyer = wnd.monoCloneItem.Object.Clone(wnd.monoCloneItem.Object.Parent);
        try
        {
            flyer.Active = true;
            flyer.Transform.Position = from;
            flyer.Get<GGUISubMonoSingleIcon>()!.imgIcon.Show(icon);
            Tween.Move(flyer.Transform, to, wnd.flyTime).With(Ease.In);
            await show.Wait(wnd.flyTime);
        }
        finally
        {
            // The copy goes away however the wait ends, also when the window is hidden in mid
            // flight.
            flyer.Destroy();
        }
    }

    [Click] void btnDecreeYes() => Answer(true);
    [Click] void btnDecreeNo() => Answer(false);

    /// <summary>
    /// Locks as soon as the request is sent, so a second click before the reply sends nothing.
    /// </summary>
    void Answer(bool isYes)
    {
        if (CanAnswer)
            Affair.reqDealDecree(isYes);
        CanAnswer = false;
    }
}

[Page(EMainUIView.DECREE, typeof(GGUIWndDecree), typeof(GGUIWndResBar))]
[Node("GQueueDecree", View = EZRUIQueueUIViewType.NONE)]
public sealed partial class GUIAddSceneDecree : _A_AdditionMainUIScene;
