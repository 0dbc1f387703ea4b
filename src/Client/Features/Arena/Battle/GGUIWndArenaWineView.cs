/*
 * Lists the wines carried into a fight, marks the drunk ones and shows the details of a wine while
 * its button is held. setShowData keeps the carried wines and draws the slots, and each later
 * message from the battle overlay runs the same Refresh with the full list of drunk ones. A slot
 * opens the detail window in a scope of its own, which ends with the press. The detail window
 * places itself above or below the finger, whichever side has more room by its threshold.
 */
using System.Numerics;

namespace Client.Features.Arena;

public enum GGUIArenaWineViewItemShowState { NONE, EMPTY, USED, NO_USE }

[Binding("gui/game_gui.qpk", "win_arena_select_wine")]
public sealed class GGUIMonoArenaWineView : _A_GGUI_BasicUIWndMono
{
    public List<GGUIMonoArenaWineViewItem> listWineItem = [];
    public SceneObject btnClose;
}

/// <summary>The wines that were carried into the fight, and which of them have been drunk.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaWineView : _A_GGUI_Wnd<GGUIMonoArenaWineView>
{
    List<GGUIWndArenaWineViewItem> _slots = [];
    /// <summary>
    /// Kept because the message brings only the drunk wines.
    /// </summary>
    List<long> _wines = [];

    [Node("GQueueAddNodeArenaWineView", isOnlyUINode = false)]
    public void setShowData(List<long> wineList, List<long> usedWineList)
    {
        _wines = wineList;
        // The first argument is the newest wine, which Refresh does not read, so 0 will do here.
        Refresh(0, usedWineList);
    }

    protected override void _onWndInitDoneQX() => _slots = wnd.listWineItem.ConvertAll(static slot => new GGUIWndArenaWineViewItem(slot));
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    /// <summary>Marks what has been drunk: of two wines alike the first one.</summary>
    [Listen(WinMsgType.ON_ARENA_BATTLE_USE_WINE)]
    void Refresh(long latest, List<long> drunk)
    {
        // A copy, since Remove below would otherwise empty the overlay's own list. Each drunk wine
        // is crossed off once: carried 7, 7, 9 and drunk 7 gives used, not used, not used.
        var left = drunk.ToList();
        foreach (var (at, slot) in _slots.Index())
            if (at < _wines.Count)
                slot.setShowData(
                    _wines[at],
                    left.Remove(_wines[at]) ? GGUIArenaWineViewItemShowState.USED : GGUIArenaWineViewItemShowState.NO_USE);
            else
                slot.setShowData(-1, GGUIArenaWineViewItemShowState.EMPTY);
    }
}

public sealed class GGUIArenaWineViewItemShowData
{
    public GGUIArenaWineViewItemShowState state;
    public List<SceneObject> listShow = [];
}

public sealed class GGUIMonoArenaWineViewItem : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon;
    public SceneObject btnViewDetail;
    public List<GGUIArenaWineViewItemShowData> listShowData = [];

    /// <summary>Grey until the wine takes effect.</summary>
    public List<Graphic> listUsedGray = [];

    public void setShowState(GGUIArenaWineViewItemShowState state)
    {
        // Everything is hidden first, so an object listed under several states ends up visible if
        // the chosen state lists it.
        listShowData.ForEach(static entry => entry.listShow.ShowIf(false));
        // NONE, or a state without an entry, leaves all hidden and the grey as it was. Of two
        // entries for one state the last counts.
        if (state == GGUIArenaWineViewItemShowState.NONE || listShowData.FindLast(entry => entry.state == state) is not { } chosen)
            return;
        chosen.listShow.ShowIf(true);
        listUsedGray.ForEach(graphic => graphic.Grey(state != GGUIArenaWineViewItemShowState.USED));
    }
}

[Window]
public sealed partial class GGUIWndArenaWineViewItem : _A_GGUI_SubWnd<GGUIMonoArenaWineViewItem>
{
    ArenaWineRefObj? _wine;
    bool _isUsed;
    Scope? _hold;

    /// <summary>
    /// An empty slot comes with id -1; when no row is found _wine is null, and a press opens
    /// nothing.
    /// </summary>
    public void setShowData(long wineId, GGUIArenaWineViewItemShowState state)
    {
        _wine = GRefdataCoreMgr.instance.arenaWineRefCore.getRef(wineId);
        _isUsed = state == GGUIArenaWineViewItemShowState.USED;
        wnd.imgIcon.Show(_wine?.spt_icon);
        wnd.setShowState(state);
    }

    protected override void _onWndInitDone() => OnPress(wnd.btnViewDetail, (isDown, pointer) =>
    {
        // Runs on press and on release alike: letting go closes the details, and a new press first
        // closes those of the one before.
        _hold?.End();
        if (!isDown || _wine == null)
            return;
        // Being inside the slot's scope, the details cannot outlive the slot either.
        _hold = scope.Inner();
        new GQueueAddNodeArenaWineDetial(_wine, _isUsed, pointer.Position).OpenFor(_hold);
    });
}

[Binding("gui/game_gui.qpk", "win_arena_wine_tips")]
public sealed class GGUIMonoArenaWineDetial : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon;
    public Label txtQuality, txtName, txtEffect;
    public UIRect transOffsetRoot;
    public List<SceneObject> listUsed = [], listNoUse = [];

    /// <summary>Above that share of the screen's height it hangs below the finger, by so many units.</summary>
    public float fDownScreenNormalizeH = 0.5f, fOffsetValue = 100;
}

/// <summary>Tells of a carried wine as long as it is held.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaWineDetial : _A_GGUI_Wnd<GGUIMonoArenaWineDetial>
{
    [Node("GQueueAddNodeArenaWineDetial", NeedAutoRemove = true, isOnlyUINode = false)]
    public void setShowData(ArenaWineRefObj wineRef, bool isUsed, Vector2 touchPos)
    {
        wnd.imgIcon.Show(wineRef.spt_icon);
        wnd.txtName.Say(wineRef.wine_name);
        wnd.txtQuality.Say(GGUIWndWineItem.QualityOf(wineRef)?.desc ?? "");
        wnd.txtEffect.Text = wineRef.getDesc();
        wnd.listUsed.ShowIf(isUsed);
        wnd.listNoUse.ShowIf(!isUsed);
        setWndPos(touchPos);
    }

    void setWndPos(Vector2 touch)
    {
        var panel = wnd.transOffsetRoot;
        var room = UIRoot.Current.Rect;
        var y = room.FromScreen(touch).Y;
        // Measures the finger from the lower edge as a share of the height. In a room 1000 high
        // whose lower edge is at -500, a touch at 200 gives 0.7, which is above 0.5.
        var isBelow = (y - room.LocalRect.Y) / room.Height > wnd.fDownScreenNormalizeH;
        // The pivot is put on the edge nearest the finger, so the panel grows away from it. For
        // the touch at 200 its top lies at 100; for one at -200 its bottom lies at -100.
        panel.Pivot = panel.Pivot with { Y = isBelow ? 1 : 0 };
        panel.AnchoredPosition = panel.AnchoredPosition with { Y = y + (isBelow ? -wnd.fOffsetValue : wnd.fOffsetValue) };
    }
}
