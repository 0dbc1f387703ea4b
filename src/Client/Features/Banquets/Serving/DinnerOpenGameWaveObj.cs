/*
 * Runs one wave of the serving game: two trays slide along mirrored paths, the player may swap
 * their dishes, and on arrival the contents go to the server. start() borrows the models from the
 * pools, sets them moving, waits for the travel time and reports. exchangeDishPos() may be called
 * meanwhile and changes the same arrays that start() reads at the end. The wave's scope ties it
 * together: tweens, waiting and borrowed models all last only as long as it does.
 */
using System.Numerics;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public enum EDinnerOpenGameDishPos { LEFT, RIGHT }

/// <summary>Lends trays and dishes for as long as a scope lives.</summary>
public sealed class DinnerOpenGameDishMgr
{
    readonly GameObject_CacheMgr _trays = new("dinnerOpenGame_DishBase_Root", 1, 40), _dishes = new("dinnerOpenGame_Dish_Root", 1, 5);

    public Task<SceneObject?> showDishBase(GActorIndex? model, Scope scope) => Lend(_trays, model, scope);
    public Task<SceneObject?> showDish(GActorIndex? model, Scope scope) => Lend(_dishes, model, scope);

    /// <summary>
    /// Turns the pool's callback into a task. The result is null without a model index or if the
    /// pool delivers nothing, and callers must cope with that.
    /// </summary>
    static Task<SceneObject?> Lend(GameObject_CacheMgr pool, GActorIndex? model, Scope scope)
    {
        // An empty side of a wave has no dish model, so this is a normal case and is not logged.
        if (model == null)
            return Task.FromResult<SceneObject?>(null);
        var lent = new TaskCompletionSource<SceneObject?>();
        pool.popItem(model, (_, thing) =>
        {
            // The return to the pool is registered as soon as the model arrives, so callers never
            // give anything back themselves. On a token that is already cancelled, Register runs
            // its callback at once, so a model that comes too late goes back as well.
            if (thing == null)
                Log.Error("Error!!  go == null");
            else
                scope.Token.Register(() => pool.pushBackItem(model, thing));
            lent.SetResult(thing);
        });
        return scope.Of(lent.Task);
    }
}

/// <summary>Two trays on their way. What lies on them when they arrive is told to the server.</summary>
public sealed class DinnerOpenGameWaveObj(DinnerOpenGameWave info, TDDinnerOpenGameMono config, DinnerOpenGameDishMgr pools, Scope scope)
{
    /// <summary>
    /// Leaves room for the side below the wave number in a tray's name.
    /// </summary>
    const int TraysOfAWave = 10_000;

    // By side.
    readonly EDinnerOpenGameServeContentType[] _contents = [info.leftDish, info.rightDish];
    /// <summary>
    /// Filled by start() in the order of EDinnerOpenGameDishPos; an entry is null if nothing was
    /// lent for that side.
    /// </summary>
    readonly SceneObject?[] _trays = new SceneObject?[2], _dishes = new SceneObject?[2];
    /// <summary>
    /// Scope of the latest swap's tweens. Null until the trays have set out, which also tells
    /// exchangeDishPos that it is too early.
    /// </summary>
    Scope? _sliding;

    public int wave => info.wave;

    public async Task start()
    {
        // Ends the scope however start() is left, also by an exception, and with it the loans of
        // trays and dishes.
        using var journey = scope;
        for (var side = 0; side < 2; side++)
        {
            _trays[side] = await pools.showDishBase(config.dishBase, scope);
            _dishes[side] = await pools.showDish(config.getDishActorIndex(_contents[side]), scope);
        }
        // Only after both sides are loaded, so that the trays leave together even if one model
        // took longer.
        foreach (var side in Enum.GetValues<EDinnerOpenGameDishPos>())
            SetOut(side);
        _sliding = scope.Inner();
        await scope.Wait(config.moveTimeMs / 1000.0);
        // Read after the wait and not before, so that every swap made on the way counts.
        Dinners.ReqOpenGameToServe(wave, _contents[(int)EDinnerOpenGameDishPos.LEFT], _contents[(int)EDinnerOpenGameDishPos.RIGHT]);
    }

    /// <summary>Swaps what lies on the two trays, also if one is empty.</summary>
    public void exchangeDishPos()
    {
        // Before this point start() may still be filling the arrays, and reversing them then would
        // put dishes on the wrong side.
        if (_sliding == null)
            return;
        // Stops the slide of an earlier swap; otherwise two tweens would pull at the same dish.
        _sliding.End();
        _sliding = scope.Inner();
        // Contents and dishes must be reversed together, or the server would be told something
        // other than what is seen. The trays keep their sides.
        Array.Reverse(_contents);
        Array.Reverse(_dishes);
        PlayerAudioMgr.instance.playClip(config.swapAudioId);
        foreach (var (tray, dish) in _trays.Zip(_dishes))
            if (tray != null && dish != null)
            {
                // Keeping the world position leaves the dish where it is seen while its parent
                // changes. The tween to local zero then slides it across to the new tray.
                dish.Transform.SetParent(tray.Transform, keepWorld: true);
                Tween.MoveLocal(dish.Transform, Vector3.Zero, config.exchangeTimeMs / 1000f).In(_sliding);
            }
    }

    void SetOut(EDinnerOpenGameDishPos side)
    {
        if (_trays[(int)side]?.PlaceUnder(config.Object) is not { } tray)
            return;
        // Positions are configured for the right side; the left one gets x negated. A start at (5,
        // 2, 0) becomes (-5, 2, 0).
        var mirror = new Vector3(side == EDinnerOpenGameDishPos.LEFT ? -1 : 1, 1, 1);
        // Unique for each side and wave: wave 3 gives 30000 for the left tray and 30001 for the
        // right.
        tray.Name = $"dish_base_{(int)side + wave * TraysOfAWave}";
        tray.Transform.LocalPosition = config.startPos * mirror;
        Tween.MoveLocal(tray.Transform, config.endPos * mirror, config.moveTimeMs / 1000f).With(Ease.Linear).In(scope);
        if (_dishes[(int)side]?.PlaceUnder(tray) is not { } dish)
            return;
        dish.Name = $"{wave}_{_contents[(int)side]}";
        dish.Transform.LocalScale = config.startScale;
        Tween.Scale(dish.Transform, config.endScale, config.scaleTimeMs / 1000f).With(Ease.Linear).In(scope);
    }
}
