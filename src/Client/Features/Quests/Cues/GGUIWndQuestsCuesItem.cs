/*
 * Shows one marker, which is reused for place after place. Both setInfo methods begin with Take,
 * which sets what the two kinds share and shows the window; then a world place passes on its
 * transform, while a canvas place sets position, size and perhaps a figure. The mask runs apart
 * from this, with a countdown in a scope of its own. Because of the reuse, whatever one place sets
 * must be set again by Take or setInfo, or undone in _onHideWnd.
 */
using System.Numerics;

namespace Client.Features.Quests;

public sealed class GGUIMonoQuestsCuesItem : GGUIMonoCommonTDFollower
{
    /// <summary>What is placed, and what the mask leaves open.</summary>
    public UIRect rectWindow, rectGo;
    public Image imgIcon;
    public SceneObject btnClick, btnCloseEffect;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public HollowOutMask hollowOutMask;
}

/// <summary>A marker over a place of the 3D world or of the canvas. All around it can be darkened for a while.</summary>
[Window]
public sealed partial class GGUIWndQuestsCuesItem : GGUIWndSubCommonTDFollower<GGUIMonoQuestsCuesItem>
{
    const double MaskTime = 5;

    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    PlotQuestsInfo? _quest;
    Scope? _mask;

    public long cuesId { get; private set; }
    public Action<PlotQuestsInfo>? onClickCues { get; set; }

    public void setInfo(PlotQuestsInfo quest, QuestsTDCues place)
    {
        Take(quest, place.id, isClickable: false);
        setShowData(place.transform);
    }

    /// <summary>If it is the place that the quest wants tapped, its dialogue opens at once.</summary>
    public void setInfo(PlotQuestsInfo quest, QuestsUICues place)
    {
        var row = quest.refObj!;
        // With click_anchor 7, the marker of place 7 can be tapped and that of place 5 is just
        // shown.
        Take(quest, place.id, isClickable: row.click_anchor == place.id);
        // A canvas place has no transform to follow; its position is set directly below.
        setShowData(null);
        wnd.rectWindow.Position = place.worldPos;
        Put(wnd.btnClick.Rect, place.size, place.offSet);
        // A figure appears only if the row's npc is found and has one. _onHideWnd hides it, so the
        // next place doesn't inherit it.
        if (GRefdataCoreMgr.instance.npcMap.getRef(row.click_create_npc_id)?.td_show is { } figure)
        {
            Put(monoTdShow.rectTransform, place.npc_size, place.npc_offSet);
            monoTdShow.showWnd(figure);
        }
        if (row.click_anchor == place.id && row.click_dialogue_id != 0)
            _ = GGUIWndPlotQuestsDialogue.Play(row.click_dialogue_id);
    }

    public void showHollowOutMask(bool show)
    {
        // Ends a countdown that still runs. Shown at 0 and again at 3, the mask thus stays until
        // 8, where the first countdown would have closed it at 5.
        _mask?.End();
        wnd.hollowOutMask.Object.Active = show;
        if (!show)
            return;
        wnd.hollowOutMask.SetTarget(wnd.rectGo);
        // An inner scope lets this countdown be ended alone, without ending the window's own
        // scope.
        var mask = scope.Inner();
        _mask = mask;
        mask.Run(async () =>
        {
            await mask.Wait(MaskTime);
            showHollowOutMask(false);
        });
    }

    protected override void _onHideWnd()
    {
        _ = monoTdShow.hideWnd();
        showHollowOutMask(false);
    }

    static void Put(UIRect rect, Vector2 size, Vector2 offset)
    {
        rect.SetSize(size);
        rect.AnchoredPosition = offset;
    }

    void Take(PlotQuestsInfo quest, long id, bool isClickable)
    {
        _quest = quest;
        cuesId = id;
        go.Name = $"quests_cues_{id}";
        wnd.btnClick.Active = isClickable;
        // A reused marker would otherwise keep the tap of its earlier place. Whoever wants a tap
        // sets it after setInfo.
        onClickCues = null;
        wnd.imgIcon.Show(quest.refObj?.spt_icon);
        _ = showWnd();
    }

    [Click] void btnClick() => onClickCues?.Invoke(_quest!);

    [Click] void btnCloseEffect() => showHollowOutMask(false);
}

public sealed class GQuestsCuesItemWndCache(SceneObject parent, int minCount, int maxCount)
    : _AKVUICacheController<GGUIWndQuestsCuesItem, GGUIMonoQuestsCuesItem>(parent, minCount, maxCount)
{
    protected override GGUIWndQuestsCuesItem _createWndByMono(GGUIMonoQuestsCuesItem mono) => new(mono);
}
