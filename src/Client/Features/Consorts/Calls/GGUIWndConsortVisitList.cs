namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_visit_multi")]
public sealed class GGUIMonoConsortVisitList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortVisitItem> monoConsortVisitGrid;

    /// <summary>Seconds from one row to the next.</summary>
    public float showTime;

    /// <summary>The effect over the screen, if any call has met a miracle.</summary>
    public long miracleId;
}

/// <summary>What a one-key call has brought, one row after the other. The newborn follow when it is closed.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortVisitList : _A_GGUI_Wnd<GGUIMonoConsortVisitList>
{
    [Part] Container<ConsortVisitData, GGUIWndConsortVisitItem> monoConsortVisitGrid;

    List<ConsortVisitData> _visits = [];

    [Node("GQueueConsortAkeyVisitList")]
    public void setInfo(List<ConsortVisitData> consortVisitDatas, List<long> childIds) => _visits = consortVisitDatas;

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        if (_visits.Exists(static visit => visit.HasMiracle))
            GUIAddSceneGlobalSfx.instance.playSfx(wnd.miracleId);
        for (var shown = 1; shown <= _visits.Count; shown++)
        {
            monoConsortVisitGrid.Show(_visits.Take(shown), keepsPlace: true);
            monoConsortVisitGrid.moveToBottom();
            await scope.Wait(wnd.showTime);
        }
    });
}

partial class GQueueConsortAkeyVisitList
{
    /// <summary>The back key does what the button does.</summary>
    public override void onRollBackQuit() => ConsortFamily.ShowBirths(childIds);
}

public sealed class GGUIMonoConsortVisitItem : _TKVCNVMonoGridItem
{
    public Label txtAddExp, txtConsortName;
    public Image image;
    public SceneObject sfxGo;
}

[Window]
public sealed partial class GGUIWndConsortVisitItem : ListCell<ConsortVisitData, GGUIMonoConsortVisitItem>
{
    protected override void Show(ConsortVisitData visit)
    {
        wnd.txtAddExp.Say("#1_add_consort_exp", visit.addExp);
        wnd.txtConsortName.Text = visit.consortInfo.getName();
        wnd.sfxGo.Active = visit.HasMiracle;
        wnd.image.Show(visit.consortInfo.consortRefObj.image);
    }
}
