/*
 * Treats one cosmetic thing of a player as a pair of kind and id, and works out the rest from the
 * tables and the player's data whenever it is asked. A Look caches nothing, so its answers can
 * differ from one read to the next. Its value equality finds the worn one: Worn builds a Look from
 * the player's parameter, and IsWorn compares with it. State rests on IsWorn and IsOwned, All and
 * Heads make the lists, and Wear sends the request that fits the kind.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

/// <summary>
/// The kind picks the table, the parameter, the list and the request in the switches of Look. A
/// value without an arm of its own falls to their defaults, which in All means the list of scenes.
/// </summary>
public enum EPlayerAttiredTabType { NONE, FASHION, HEADICON, HEADFRAME, TITLE, SCENE }

/// <summary>
/// Look.State derives it: NOW for the worn look, CANREPLACE for one that is owned but not worn,
/// UNHAVE for the rest.
/// </summary>
public enum EPlayerAttiredBtnType { NOW, CANREPLACE, UNHAVE }

/// <summary>What the tables say of a look, in the player's language.</summary>
public sealed record LookFacts(GSpriteIndex? Icon, string Name, string Desc, string Source, EPlayerIconUsefulLife Life, string LifeDesc);

/// <summary>An outfit, head, frame, title or scene, as it is now. A title goes by the id that all its levels share.</summary>
public sealed record Look(EPlayerAttiredTabType Kind, long Id)
{
    /// <summary>Null for one that the tables don't know.</summary>
    public LookFacts? Facts => Kind switch
    {
        EPlayerAttiredTabType.FASHION when Refdata.playerFashionRefCore.getRef(Id) is { } row => new(
            Looks.PictureOf(row), Text(row.name), Text(row.desc), Text(row.output), row.useful_life_type, row.useful_life_desc),
        EPlayerAttiredTabType.HEADICON when Refdata.playerIconCore.getRef(Id) is { } row => new(
            row.spt_icon, Text(row.name), Text(row.desc),
            Text(row.unlock_desc, [.. row.unlock_desc_args]), row.useful_life_type, row.useful_life_desc),
        EPlayerAttiredTabType.HEADFRAME when Refdata.playerIconBgkCore.getRef(Id) is { } row =>
            new(row.spt_icon, Text(row.name), Text(row.desc), Text(row.unlock_desc), row.useful_life_type, row.useful_life_desc),
        EPlayerAttiredTabType.TITLE when Refdata.getPlayerGearRefObj(Id, Looks.getGearLevelById(Id)) is { } row =>
            new(row.icon, Text(row.name), Text(row.desc), Text(row.output), row.useful_life_type, row.useful_life_desc),
        EPlayerAttiredTabType.SCENE when Refdata.playerSceneRefCore.getRef(Id) is { } row =>
            new(row.spt_icon, Text(row.name), Text(row.desc), Text(row.output), EPlayerIconUsefulLife.ALWAY, ""),
        _ => null
    };

    /// <summary>-1 for good, 0 for what isn't the player's.</summary>
    public long LeftMs => Kind switch
    {
        EPlayerAttiredTabType.FASHION when Looks.isHaveFashionById(Id) => Looks.getFashionLeftMsById(Id),
        EPlayerAttiredTabType.HEADICON => Looks.getPlayerIconInfo(Id)?.LeftMs ?? 0,
        EPlayerAttiredTabType.HEADFRAME => Looks.getPlayerIconBgkInfo(Id)?.LeftMs ?? 0,
        EPlayerAttiredTabType.TITLE => Looks.getGearInfoById(Id)?.LeftMs ?? 0,
        _ => 0
    };

    /// <summary>
    /// Both -1 and a positive time count as owned. A scene has no arm in LeftMs, gets 0 there and
    /// so is never owned.
    /// </summary>
    public bool IsOwned => LeftMs != 0;
    /// <summary>
    /// The check of the id keeps out the empty choice: Worn gives id 0 for a kind without a
    /// parameter, so a scene with id 0 would otherwise equal it and pass for worn.
    /// </summary>
    public bool IsWorn => Id > 0 && this == Worn(Kind);
    public EPlayerAttiredBtnType State
    {
        get
        {
            // Worn comes before owned, so a look that the parameter still names stays NOW even
            // when its LeftMs has reached 0.
            if (IsWorn)
                return EPlayerAttiredBtnType.NOW;
            return IsOwned ? EPlayerAttiredBtnType.CANREPLACE : EPlayerAttiredBtnType.UNHAVE;
        }
    }

    /// <summary>The parameter that names the worn one; scenes aren't worn.</summary>
    public static EPlayerParam? ParamOf(EPlayerAttiredTabType kind) => kind switch
    {
        EPlayerAttiredTabType.FASHION => EPlayerParam.FASHIONID,
        EPlayerAttiredTabType.HEADICON => EPlayerParam.ICON,
        EPlayerAttiredTabType.HEADFRAME => EPlayerParam.ICON_BGK,
        EPlayerAttiredTabType.TITLE => EPlayerParam.GEAR,
        _ => null
    };

    public static Look Worn(EPlayerAttiredTabType kind) => new(kind, ParamOf(kind) is { } param ? Param(param) : 0);

    /// <summary>All that is offered of a kind, in the order of its lists.</summary>
    public static List<Look> All(EPlayerAttiredTabType kind) => kind switch
    {
        EPlayerAttiredTabType.FASHION => Looks.getFashionListBySort().ConvertAll(one => new Look(kind, one.Id)),
        EPlayerAttiredTabType.HEADICON => Heads(EPlayerIconType.FASHION, EPlayerIconType.HERO, EPlayerIconType.CONSORT),
        EPlayerAttiredTabType.HEADFRAME => Looks.getAllPlayerIconBgk().ConvertAll(row => new Look(kind, row.id)),
        EPlayerAttiredTabType.TITLE => Looks.getGearListBySort().ConvertAll(one => new Look(kind, one.GearId)),
        _ => Refdata.playerSceneRefCore.refList.ConvertAll(row => new Look(kind, row.id))
    };

    /// <summary>
    /// Keeps the order of the types as given, and within a type the order of its list, so All puts
    /// the heads of fashion first, then heroes, then consorts.
    /// </summary>
    public static List<Look> Heads(params EPlayerIconType[] types) =>
        [.. types.SelectMany(Looks.getPlayerIconListByType).Select(static row => new Look(EPlayerAttiredTabType.HEADICON, row.id))];

    /// <summary>
    /// Only sends a request. IsWorn goes on reading the player's parameter, so it follows that and
    /// not this call.
    /// </summary>
    public void Wear()
    {
        Action<long>? request = Kind switch
        {
            EPlayerAttiredTabType.FASHION => Looks.reqChgFashion,
            EPlayerAttiredTabType.HEADICON => Looks.reqChgIcon,
            EPlayerAttiredTabType.HEADFRAME => Looks.reqChgIconBgk,
            EPlayerAttiredTabType.TITLE => Looks.reqChgGear,
            _ => null
        };
        // Scenes and NONE have no request, and for them nothing is sent.
        request?.Invoke(Id);
    }

    /// <summary>Writes how long the player keeps it, and counts down while that is a time.</summary>
    public void ShowLife(Label label)
    {
        // Facts and LeftMs look everything up again on each read, so both are taken once and the
        // choice and the countdown rest on the same values.
        var facts = Facts;
        var left = LeftMs;
        // With FIXED and 60000 ms left the label counts down. With -1, which is for good, it
        // doesn't, as the time must be above 0.
        var counts = left > 0 && facts?.Life == EPlayerIconUsefulLife.FIXED;
        // Called with null too, since the label may still hold the deadline of a look shown
        // before. The plain text is written only after this.
        label.Show(counts ? Deadline.In(left) : null);
        if (!counts)
            label.Text = Text(facts?.Life == EPlayerIconUsefulLife.UNFIXED ? facts.LifeDesc : "#1_player_attired_useful_alway");
    }
}
