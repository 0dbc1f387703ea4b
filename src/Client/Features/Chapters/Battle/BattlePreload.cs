/*
 * Loads what the rest of a chapter will show by using it once: effects are played, soldiers
 * created, pictures fetched and the win card opened and hidden. Callbacks still awaited are
 * counted in _pending, models are checked through isLoaded, and _preloadResources ends when both
 * are done. The models are then disposed, while the pictures are kept until life ends.
 */
namespace Client.Features.Chapters;

/// <summary>Loads all that the rest of a chapter shows, so that nothing has to be loaded in the middle of a fight.</summary>
/// <param name="life">Of the battle; so long the pictures are held.</param>
public sealed class BattlePreload(ChapterPointRefObj point, BattleSceneMono scene, Scope life)
{
    readonly KVResObjListContainer _icons = new();
    int _pending;

    /// <summary>The soldiers and the looks of the points that are still to come.</summary>
    public static void getCurrentChapterIds(ChapterPointRefObj point, out List<long> actorIds, out List<long> appearanceIds)
    {
        var points = GRefdataCoreMgr.instance.PointsAfter(point).ToList();
        // Points without an appearance drop out here, so this list can be shorter than
        // appearanceIds and the two don't match by index.
        actorIds = [.. points.Select(static one => one.Appearance?.actor_id).OfType<long>()];
        appearanceIds = points.ConvertAll(static one => one.appearence_id);
    }

    public async Task _preloadResources()
    {
        BattleLog.Trace($"beginBattle 开始预加载关卡资源");
        var tables = GRefdataCoreMgr.instance;
        getCurrentChapterIds(point, out var actorIds, out var looks);
        _preloadSfxs();
        await PreloadWinCard(tables.rewardMap.getRef(point.reward_id));
        foreach (var look in looks.Distinct().Select(id => tables.chapterAppearenceRefCore.getRef(id)).OfType<ChapterAppearenceRefObj>())
            GSpriteResObjCore.instance.loadObj(look.character_head_icon, Await<_ATKVObjResObj<Sprite>>(Hold));

        // With 0 soldiers it still asks for an army of 1, so that there are riders to load.
        var riders = Muster._createSelfArmyData(Math.Max(1, ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER))).actors;
        var enemies = Muster._createEnemyArmyData(point.Appearance, point.army_show_num).actors;
        BattleLog.Trace($"开启 预加载{actorIds.Count}个Actor");
        BattleLog.Trace($"开始预加载 我方军队 数量：{riders.Count}");
        BattleLog.Trace($"开始预加载 当前关卡敌方军队 数量：{enemies.Count}");
        BattleLog.Trace($"开始预加载 当前关卡敌方Boss");
        BattleLog.Trace($"开始预加载 我方大臣");
        // Putting point in front gives Last an element even at the chapter's end, where point
        // itself is the last.
        var boss = tables.PointsAfter(point).Prepend(point).Last().Appearance;
        // The order is relied on below: indexes from 0 match actorIds, and the boss and the hero
        // are the last two, ^2 and ^1.
        List<long> all =
        [
            .. actorIds,
            .. riders,
            .. enemies,
            boss?.boss_actor_id ?? 0,
            tables.general?.chapter_boss_battle_hero_actor_id ?? 0,
        ];
        // All are held until the last has come, or the pools would hand out one model again and again.
        var copies = all.ConvertAll(static id => BattleUtils.createActor(id, 1));
        foreach (var index in Enumerable.Range(0, actorIds.Count))
            copies[index].regLoadDoneDelegate(() => BattleLog.Trace($"预加载 第{index}个Actor完毕"));
        copies[^2].regLoadDoneDelegate(static () => BattleLog.Trace($"预加载 当前关卡敌方Boss 完毕"));
        copies[^1].regLoadDoneDelegate(static () => BattleLog.Trace($"预加载 我方大臣 完毕"));
        try
        {
            await life.Until(() => _pending == 0 && copies.TrueForAll(static copy => copy.isLoaded));
        }
        finally
        {
            // Runs also when life ends and the wait throws, so the copies don't outlive the
            // battle.
            copies.ForEach(static copy => copy.Dispose());
        }
        BattleLog.Trace($"预加载 关卡资源 加载完毕");
    }

    void _preloadSfxs()
    {
        List<(string Name, GSfxIndex Index)> effects =
        [
            .. BattleMgr.Effects,
            .. scene.selfSfxDatas.Concat(scene.enemySfxDatas).Select(static one => ("", one.sfxIndex)),
        ];
        BattleLog.Trace($"开始预加载 特效 共{effects.Count}个");
        var left = effects.Count;
        foreach (var (number, (name, index)) in effects.Index())
            UISfxMgr.instance.playUISfx(index, scene.Transform, Await<UISfxObj?>(effect =>
            {
                effect?.discard();
                BattleLog.Trace($"预加载 特效{name} {number + 1} 完毕");
                if (--left == 0)
                    BattleLog.Trace($"预加载 特效 完毕");
            }));
    }

    async Task PreloadWinCard(RewardRefObj? reward)
    {
        var card = GGUIWndChapterWinResult.instance;
        var items = reward?.itemList.SelectMany(static row =>
            row.certainly_drop_item_count_list.Concat(row.pro_item_count_list).Concat(row.wei_item_count_list));
        await life.Until(() => card.isLoaded);
        // Shown and hidden straight away, so that it has been opened before a win needs it. The
        // items' callback just logs and isn't waited for.
        _ = card.showWnd();
        card.hideInBattle();
        card.preloadRewardItems(items?.toCommonItemDataList() ?? [], static () => BattleLog.Trace($"预加载GGUIWndChapterWinResult 完毕"));
    }

    void Hold(_ATKVObjResObj<Sprite> icon)
    {
        icon.createObj(_icons);
        // If life has already ended, Register runs the discard at once, so a late picture isn't
        // kept.
        life.Token.Register(icon.discard);
    }

    Action<T> Await<T>(Action<T> arrived)
    {
        // Counted before the load is asked for, so even an answer that comes at once brings the
        // count back to where it was.
        _pending++;
        return thing =>
        {
            _pending--;
            arrived(thing);
        };
    }
}
