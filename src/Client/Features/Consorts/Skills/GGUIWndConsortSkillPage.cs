/*
 * Lays out a consort's unlockable entries as tiles and fills the bar beneath them according to
 * intimacy. Refresh passes each entry with its consort to a tile, then works out the bar's width
 * and fill from the sizes in the mono. A tile treats its entry as a skill or as a touch and takes
 * its icon, name and open state accordingly. Clicking it clears the new mark, then explains the
 * lock, announces the touch or opens the skill window.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "consort_page_skill")]
public sealed class GGUIMonoConsortSkillPage : ConsortPageMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortSkillItem> monoTiles;
    public UIRect sliderRect;
    public Slider sliderCur;

    /// <summary>The width of the bar's step under a tile, that of a tile, and the gap between two.</summary>
    public float prefabSldWidth = 50, prefabWidth = 140, space = 25;
}

/// <summary>A consort's skills and touches in the order in which they open, over a bar that shows how far intimacy has come.</summary>
[Window]
public sealed partial class GGUIWndConsortSkillPage : ConsortPage<GGUIMonoConsortSkillPage>
{
    [Part] Container<(ConsortInfo Consort, AConsortSkillInfo Entry), GGUIWndConsortSkillItem> monoTiles;

    protected override void Refresh()
    {
        var entries = Consort.Unlockables;
        monoTiles.Show(entries.Select(entry => (Consort, entry)), keepsPlace: true);
        var tile = wnd.prefabWidth;
        var step = wnd.prefabSldWidth;
        var gap = wnd.space;
        var count = entries.Count;
        // This count also serves as an index below: entries[reached - 1] is the last one reached
        // and entries[reached] the next. That holds only while the entries are in rising order of
        // intimacy.
        var reached = entries.Count(entry => Consort.Intimacy >= entry.getIntimacy());
        wnd.sliderRect.SetWidth(End(count));
        // The test for a full bar must come first, because Filled would read past the end of the
        // list once every entry is reached.
        KVCNVCommon.setSliderScale(wnd.sliderCur, reached == count ? 1 : Filled() / End(count));

        // Each tile counts with one gap before it, and the step is centred under the tile. With
        // the default sizes End(1) is 165 - 70 + 25 = 120 and End(2) is 285.
        float End(int steps) => steps * (tile + gap) - tile / 2 + step / 2;

        float Filled()
        {
            var last = reached == 0 ? 0 : entries[reached - 1].getIntimacy();
            var next = entries[reached].getIntimacy();
            // The share of the way from the last threshold to the next: 150 between 100 and 200
            // gives 0.5. In rising order the next threshold lies above the current intimacy, so
            // the divisor isn't zero. The cast keeps the division from being cut to a whole
            // number.
            var share = (float)(Consort.Intimacy - last) / (next - last);
            return reached == 0 ? End(1) * share : End(reached) + (step + gap) * share;
        }
    }
}

public sealed class GGUIMonoConsortSkillItem : _TKVCNVMonoGridItem
{
    public SceneObject btnBox;
    public Label txtName, txtIntimacy, txtLevel;
    public Image icon;
    public List<SceneObject> lockShowGoList = [], lockHideGoList = [], newUnlockShowList = [], canUpgradeShowGoList = [];
}

/// <summary>The tile of a skill, or of a touch, which has no level.</summary>
[Window]
public sealed partial class GGUIWndConsortSkillItem : ListCell<(ConsortInfo Consort, AConsortSkillInfo Entry), GGUIMonoConsortSkillItem>
{
    /// <summary>
    /// The entry's type decides which of Skill and Touch can be non-null; the fallbacks in this
    /// class lean on that.
    /// </summary>
    ConsortInfoSkillInfo? Skill => Data.Entry as ConsortInfoSkillInfo;
    ConsortEffectRefObj? Touch => (Data.Entry as ConsortInfoSkillEffectInfo)?.ConsortEffectRefObj;

    /// <summary>A skill is open once the server says so.</summary>
    bool IsOpen => Skill?.IsUnlock() ?? Data.Consort.Intimacy >= Data.Entry.getIntimacy();

    protected override void Show((ConsortInfo Consort, AConsortSkillInfo Entry) data)
    {
        wnd.icon.Show(Skill?.ConsortSkillRefObj?.icon ?? Touch?.icon);
        wnd.txtName.Say(Skill?.ConsortSkillRefObj?.name ?? Touch?.name ?? "");
        wnd.txtIntimacy.Text = $"{data.Entry.getIntimacy()}";
        wnd.txtLevel.Text = Skill?.CurConsortSkillLevelRefObj is { } level ? Text("#1_level_1", level.level) : "";
        wnd.lockShowGoList.ShowIf(!IsOpen);
        wnd.lockHideGoList.ShowIf(IsOpen);
        // A touch can't be raised, so it never carries this mark.
        wnd.canUpgradeShowGoList.ShowIf(Skill != null && data.Consort.CanRaise(Skill));
        wnd.newUnlockShowList.ShowIf(data.Entry.isNewUnlock);
    }

    /// <summary>
    /// Turns the touch's effect type into the place on the body that the click event names. Null
    /// and types not listed give NONE.
    /// </summary>
    static EConsortObjectPosType PlaceOf(EConsortPlayerEffectType? touch) => touch switch
    {
        EConsortPlayerEffectType.CLICK_HAND => EConsortObjectPosType.HAND,
        EConsortPlayerEffectType.CLICK_FACE => EConsortObjectPosType.FACE,
        EConsortPlayerEffectType.CLICK_WAIST => EConsortObjectPosType.WAIST,
        EConsortPlayerEffectType.CLICK_LEG => EConsortObjectPosType.LEG,
        EConsortPlayerEffectType.CLICK_CHEST => EConsortObjectPosType.CHEST,
        EConsortPlayerEffectType.EFFECT_INVITATION => EConsortObjectPosType.LOVE,
        _ => EConsortObjectPosType.NONE
    };

    [Click]
    void btnBox()
    {
        // The mark is cleared on the shared entry, so it stays gone after a redraw, and this
        // happens even when the entry is still locked. The tile is repainted by hand because
        // nothing here calls Show again.
        Data.Entry.isNewUnlock = false;
        wnd.newUnlockShowList.ShowIf(Data.Entry.isNewUnlock);
        // A touch can bring its own lock text; a skill has none and falls back to the general one.
        if (!IsOpen)
            CenterTip.Show(Touch?.lock_tip ?? "#1_consort_skill_unlock_tip_click", Data.Entry.getIntimacy(), Text(Touch?.unlock_tip ?? ""));
        else if (Data.Entry is ConsortInfoSkillEffectInfo touch)
            WinMsg.SendMsg(WinMsgType.ON_CONSORT_UNLOCK_EFFECT_CLICK, PlaceOf(Touch?.lock_effect), touch);
        else
            new GQueueAddNodeConsortSkillInfo(Data.Consort).Open();
    }
}
