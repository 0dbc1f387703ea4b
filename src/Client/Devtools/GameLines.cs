/*
 * Gives the script driver its commands for this game, from logging in to reading the player's
 * state and playing at random. The constructor registers a handler for each word; a handler takes
 * its arguments from DriverWords and returns an IEnumerator whose steps are waits or further
 * driver lines. Enter comes first in a usual script, as it brings a player into the city and sets
 * Player, which the random play needs. Wrong words and unmet conditions are reported as a
 * DriverFault or through the message given to Until.
 */
using System.Collections;
using System.Globalization;
using Client.Features.City;
using Client.Features.Tribes;

namespace Client.Devtools;

/// <summary>The lines of the driver that know this game.</summary>
public sealed class GameLines
{
    /// <summary>
    /// Has an entry for each word that the constructor registers, so the two have to be changed
    /// together.
    /// </summary>
    public const string Help = """
        player NAME [LEVEL]        into the city with this account, past the story, and again after each restart;
                                   what the level opens is not announced
        building NAME              brings a building of the city into view and taps it, such as ARENA
        camp TRIBE                 the same on the map of the domains; also "front", the one under attack, and "altar"
        obey NODE [SECONDS]        presses what the guides show and closes what opens, until the node is seen or, for
                                   "end", the lessons are over; with a time, it reads so long before each press
        reach NODE                 clicks it, and closes until then what opens by itself, such as rewards and news
        all NODE [COUNT]           the same again and again while it is there, at most so often; it may also be missing
        home                       the same on the way back to the city
        diary                      tells how far the player has come, and what has opened since the last time
        has TYPE ID COUNT          until the player holds just so much, such as CURRENCY GOLD 500 or BAG_ITEM 1001 3
        open NODE                  opens a node of the gallery over the game, such as SampleShowcaseNode
        effect TEXT                runs an effect of the client, such as C_CONSORT_MARRY:203
        windows [PART]             opens every window whose name holds it twice, and lists those with the longest frames
        insist                     from now on the realm refuses each thing once, and the player tries again
        monkey SEED STEPS          the player presses, drags, types and goes back at random while the line fails and the clock
                                   leaps; tells of errors, dead ends and what client and realm don't agree on
        """;

    /// <summary>Of the accounts that are made without a question. It guards nothing, so only the local realm gets it.</summary>
    const string Password = "local-player";

    /// <summary>
    /// Allowed for getting in, and granted a second time after the level has been set.
    /// </summary>
    const double LoginTime = 120;

    readonly Driver _driver;
    /// <summary>
    /// The functions that the diary has already told of. It lives as long as this object and is not
    /// emptied when another player comes in.
    /// </summary>
    readonly HashSet<EFunctionType> _opened = [];

    /// <param name="player">Is brought in before the first line.</param>
    public GameLines(Driver driver, string? player)
    {
        _driver = driver;
        driver.Add("player", Enter);
        driver.Add("building", Tap);
        driver.Add("camp", TapCamp);
        // One object serves four words, so obey, reach, all and home share whatever it keeps.
        var pupil = new PupilLines(driver);
        driver.Add("obey", pupil.Obey);
        driver.Add("reach", pupil.Reach);
        driver.Add("all", pupil.ReachAll);
        driver.Add("home", pupil.GoHome);
        driver.Add("diary", WriteDiary);
        driver.Add("has", Has);
        driver.Add("open", Open);
        driver.Add("effect", Run);
        driver.Add("windows", new WindowTimes(driver).Measure);
        driver.Add("monkey", PlayAtRandom);
        driver.Add("insist", new SecondTries(driver).Begin);
        // The driver keeps only the latest tip that was heard, as each one replaces the one
        // before.
        GUIAddSceneCenterTip.instance.Heard += text => driver.Told = text;
        // The quotes keep a name with spaces together as one word.
        if (player != null)
            driver.Begin($"player \"{player}\"");
    }

    /// <summary>The player whom the script brought in last.</summary>
    public string? Player { get; private set; }

    static GUISceneLogin Login => GUISceneLogin.instance;

    /// <summary>
    /// Logs in, sets the level if one is given, passes the choice of a character and ends when the
    /// loading window is gone. Each yield hands the driver something to wait for, so the lines
    /// below it run only once that is done.
    /// </summary>
    IEnumerator Enter(DriverWords words)
    {
        var name = words.Take("the name");
        Player = name;
        // Without a number the level is left alone, and the part about story and level is skipped.
        var hasLevel = words.TakeIfNumber(out var level);
        words.End();
        _driver.Allow(LoginTime);
        // Someone who is already in the city has to be taken back to the login first, or the wait
        // below would find no login view.
        if (QXGame.instance.isRealEnterGame)
            QXGame.instance.relogin(false);
        // Any of three views will do, as the login may stand at its start, at the choice of an
        // account or at the entry of one.
        yield return _driver.Until(
            static () => Login.isInited
                && Login.View is EUISceneLoginView.DEFAULT or EUISceneLoginView.ACCOUNT_SELECT or EUISceneLoginView.INPUT_ACCOUNT,
            static () => "nobody asks for an account");
        // Checked before anything is sent, so that the fixed password goes to no other server.
        if (CDNConfigMgr.instance.getConnectServerIp() != LocalServers.Address)
            throw new DriverFault("this works with the local realm only");
        // An account that is already known is used as it is; otherwise a new one is made from the
        // name and the fixed password.
        GStageLogin.instance.loginLS(
            ZRAccountMgr.instance.getAccountInfo(name) ?? new ZRAccountInfo(name, Password, LoginWords.NewAccount));
        yield return _driver.Until(
            static () => Login.View == EUISceneLoginView.START_GAME,
            () => $"{name} isn't let in; the account may have a password of its own");

        var player = ZRPlayer.instance;
        if (hasLevel)
        {
            // One who is given a level has the story behind them.
            yield return _driver.Do($"realm for {player.cid} plot 0");
            yield return _driver.Do($"realm for {player.cid} param LEVEL {level}");
            // The realm changes the level on its side, so this waits until the client's player has
            // it too.
            yield return _driver.Until(() => player.level == (int)level, () => $"the level stays at {player.level}");
            // Those lines had less time.
            _driver.Allow(LoginTime);
        }
        // Has to come after the level has arrived and before the city opens, so that what the
        // level unlocks counts as told already.
        player.funcUnlockComp.TakeAsTold();
        player.playerInfoComp.getPlayerLastLevel();
        var actor = GRefdataCoreMgr.instance.playerChooseActorRefCore.refList[0];
        // A character id of 0 means that none was chosen yet. The first actor of the table is then
        // taken under the account's name; otherwise the start button is pressed as usual.
        if (player.playerInfo[EPlayerParam.PLAYER_CHAR_ID] == 0)
            Send(new GC2GS_004_001_ReqInitPlayerChar(name, actor.id, "", actor.player_icon_id));
        else
            GGUIWndLoginStartGame.instance.enterBtn();
        yield return _driver.Until(
            static () => QXGame.instance.isRealEnterGame,
            static () => "the city doesn't come; the name may be refused");
        yield return _driver.Do("gone win_main_loading");
    }

    /// <summary>
    /// Waits until the main window is shown, the city takes input and the building has a place,
    /// then centres the camera on it and clicks it. The name is checked before the wait, so a
    /// misspelt one fails at once.
    /// </summary>
    IEnumerator Tap(DriverWords words)
    {
        var building = Named<ECityBuilding>(words.Take("the building"));
        words.End();
        var city = GTDAddSceneCity.instance;
        yield return _driver.Until(
            () =>
                GGUIWndMain.instance.isShow
                && city.inputDealer is { enable: true }
                && CityBuildingPosMgr.instance.containBuildingType(building),
            () => $"{building} isn't seen");
        // Only X and Z are taken from the building; its height is dropped, so that the camera's
        // target stays on the ground plane.
        city.inputDealer!.setCameraPos(CityBuildingPosMgr.instance.getBuildingPosMono(building)!.Transform.Position with { Y = 0 });
        yield return _driver.Do($"click win_main/{building}");
    }

    /// <summary>
    /// Finds a camp by number, as the front or as the altar, moves the camera there and clicks the
    /// point of the screen where it lies.
    /// </summary>
    IEnumerator TapCamp(DriverWords words)
    {
        var name = words.Take("the tribe");
        words.End();
        var map = GTDThirdChapterTribeMgr.instance;
        var scene = GTDAddSceneThirdChapterTribe.instance;
        yield return _driver.Until(
            () => map.IsReady && scene.InputDealer is { enable: true } && !GGUIWndCloudBridge.instance.isShow,
            static () => "the map takes no taps");
        // The altar is no tribe building, so it is looked up by name under the scene's roots;
        // OfType drops the roots without one. For front, the id of the current tribe is used, or 0
        // if there is none. Any other word must be a whole number, and an id without a building
        // ends in a fault.
        var camp =
            name == "altar"
                ? scene.sceneInfo!.sceneObj!.Roots.Select(static root => root.FindInChildren("altar"))
                    .OfType<SceneObject>()
                    .First()
                    .Transform
                : map.getTribeMapBuilding(name == "front" ? map.getCurrentTribeRef()?.id ?? 0 : Whole(name))?.Transform
                    ?? throw new DriverFault($"there is no camp {name}");
        scene.focusToPointDirectly(camp);
        // The place on the screen is worked out only after these frames, when the camera has had
        // time to follow the new focus.
        yield return _driver.Do("frames 20");
        var place = PTBCameraController.instance.controlCamera!.WorldToScreen(camp.Position);
        // Y is turned over, because the click counts from the other edge: on a screen 1920 high,
        // 500 becomes 1420.
        yield return _driver.Do($"click {place.X:0} {World.Current.Device.ScreenSize.Y - place.Y:0}");
    }

    /// <summary>
    /// Has no yield of its own, so the words are read and checked when it is called, and only the
    /// wait is left to the driver.
    /// </summary>
    IEnumerator Has(DriverWords words)
    {
        var type = Named<EItemType>(words.Take("the type"));
        var id = CommonItem.ReadId(type, words.Take("the id"));
        var count = Whole(words.Take("the count"));
        words.End();
        // Waits for exactly this count; a player who holds more does not pass. The message counts
        // again when it is made, so it tells the latest number.
        return _driver.Until(() => ZRGCommon.getItemCount(type, id) == count, () => $"the player has {ZRGCommon.getItemCount(type, id)}");
    }

    /// <summary>
    /// Writes one line with level, power, money, story and quests, and then the functions opened
    /// since the last diary.
    /// </summary>
    IEnumerator WriteDiary(DriverWords words)
    {
        words.End();
        var player = ZRPlayer.instance;
        var functions = new List<FuncUnlockInfo>();
        // Add answers true only for a type that is new to the set, so each function is listed
        // once. The unlocked test has to come first, or a locked function would be noted as told
        // and be missing when it opens.
        player.funcUnlockComp.AddRangeFuncUnlockList(functions, function => function.isUnloock && _opened.Add(function.eFunctionType));
        var story = player.plotQuestsComp.OpenQuest;
        var gold = player.rescourceComp.getValue(ECurrency.GOLD);
        var jade = player.rescourceComp.getValue(ECurrency.CRYSTAL);
        // The realm's own counts are not asked; these are the values that the client holds now.
        // Without an open quest the story counts as over.
        _driver.Output.WriteLine($"level {player.level}, power {player.nationPower}, gold {gold}, jade {jade}, "
            + $"chapters won {player.playerInfo[EPlayerParam.LAST_PASSED_CHAPTER]}, "
            + $"story {(story == null ? "over" : $"at {story.Id}")}, main quest {player.mainQuestsComp.mainQuests?.Id}, "
            + $"opened {string.Join(' ', functions.Select(static function => function.eFunctionType))}");
        yield break;
    }

    static IEnumerator Open(DriverWords words)
    {
        var name = words.Take("the node");
        words.End();
        // The name must match exactly, including its case.
        var node = Declared.Registry.All<NodeSample>().FirstOrDefault(one => one.Name == name)
            ?? throw new DriverFault($"there is no node '{name}'");
        node.Make(new Samples(Declared.Registry)).Open();
        yield break;
    }

    /// <summary>
    /// Done within a single step: the text goes to the client's effect reader, and nothing is
    /// waited for.
    /// </summary>
    static IEnumerator Run(DriverWords words)
    {
        var text = words.Take("the effect");
        words.End();
        PlayerEffectSerializeInfo.readEffectListAndCalculate(text);
        yield break;
    }

    /// <summary>
    /// The seed and steps are read at the call, as in Has. It needs a name from an earlier player
    /// line and fails without one.
    /// </summary>
    IEnumerator PlayAtRandom(DriverWords words)
    {
        var seed = (int)Whole(words.Take("the seed"));
        var steps = (int)Whole(words.Take("the number of steps"));
        words.End();
        return new Monkey(_driver, Player ?? throw new DriverFault("no player was brought in"), seed).Play(steps);
    }

    /// <summary>
    /// Reads with the invariant culture, so the result does not depend on the machine's settings. A
    /// sign is taken, but 1,000 or 1.5 ends in a fault.
    /// </summary>
    static long Whole(string word) =>
        long.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw new DriverFault($"'{word}' is no whole number");

    /// <summary>
    /// Case does not matter, so arena finds ARENA. A word that cannot be read ends in a fault that
    /// lists the names to choose from.
    /// </summary>
    static T Named<T>(string word) where T : struct, Enum =>
    Enum.TryParse<T>(word, ignoreCase: true, out var value)
        ? value
        : throw new DriverFault($"'{word}' is none of {string.Join(", ", Enum.GetNames<T>())}");
}
