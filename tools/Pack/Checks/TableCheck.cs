/*
 * Loads the tables through the game's own readers, which call back into this class for the keys,
 * references, texts and values they meet. Run first reads all tables and only then checks them,
 * since a row may refer to any other table. While a table is checked, Faults.Place tells which
 * cell is meant, and the callbacks both report faults there and gather what items, looks and
 * bonuses need. What can be judged only from the whole, such as whether an item's ways lead to it,
 * follows at the end.
 */
using Engine;
using Protocol;
using Realm;
using Realm.Shared;
using Tables;

namespace Pack.Checks;

/// <summary>Reads all tables as the game does and looks after everything that their rows refer to.</summary>
sealed class TableCheck : IRowCheck
{
    readonly WorkTree _tree;
    readonly ICollection<Fault> _faults;
    readonly Dictionary<string, TableFile> _files;
    /// <summary>
    /// The keys of a table under its name, and the numbers of another column under "table column",
    /// which NumbersOf adds when first asked.
    /// </summary>
    readonly Dictionary<string, HashSet<long>> _numbers = [];
    /// <summary>
    /// Where each key of the table now being checked was first met; Run empties it between tables,
    /// as different tables may use the same key.
    /// </summary>
    readonly Dictionary<long, TableFile.Line> _keys = [];
    readonly HashSet<string> _warned = [];
    readonly Registry _realm = LocalRealm.Declared();
    readonly SourceCheck _sources;
    readonly BonusCheck _bonuses;
    readonly LookCheck _looks;
    /// <summary>
    /// The column last given to Value, for faults from the readers that name none themselves.
    /// </summary>
    string _column = "";

    public TableCheck(WorkTree tree, TextBook texts, ICollection<Fault> faults)
    {
        _tree = tree;
        _faults = faults;
        _sources = new SourceCheck(tree, faults);
        _files = TableMaker.Files(tree).ToDictionary(static files => files.Key, files => new TableFile(tree, files));
        _bonuses = new BonusCheck(
            tree,
            (_files.GetValueOrDefault("player_lazy_cd")?.Rows ?? []).Select(static row =>
                row.Cells.GetValueOrDefault("property_add_count_max", "")));
        _looks = new LookCheck(tree, texts);
        texts.Use(0);
    }

    /// <returns>How many tables there are.</returns>
    public int Run()
    {
        var manager = new GRefdataCoreMgr();
        RefCore[] tables = [.. manager.Loaded(), .. GRefdataCoreMgr.Others()];
        // Until Run ends, what the readers complain of goes to ReportCell instead of being lost to
        // the list of faults.
        using var collecting = Faults.Collect(ReportCell);
        foreach (var table in tables)
        {
            // All keys must be known before the next loop, where Ref looks them up.
            table.Read(BytesOf);
            _numbers[table.Table] = [.. table.Keys];
        }
        foreach (var table in tables)
        {
            _keys.Clear();
            _column = "";
            table.Check(BytesOf, this);
        }
        AskedRowCheck.Run(_tree, _numbers, _faults);
        // The ways can be judged only now: the loop above has told _sources which tables cost or
        // give an item, and a giver may stand in the last one.
        foreach (var row in _files.GetValueOrDefault("bag_item")?.Rows ?? [])
            if (manager.bagItemCore.getRef(long.Parse(row.Cells["id"])) is { } item)
                CheckWays(row, new CommonItem(EItemType.BAG_ITEM, item.id), item.sure_access, item.possible_access);
        foreach (var row in _files.GetValueOrDefault("currency")?.Rows ?? [])
            if (Enum.TryParse<ECurrency>(row.Cells["type"], out var type) && manager.playerResCore.getRef((long)type) is { } currency)
                CheckWays(row, new CommonItem(EItemType.CURRENCY, (long)type), currency.sure_access, currency.possible_access);
        _looks.Run(_faults);
        _bonuses.CheckShares(_files.Values.SelectMany(static file => file.Columns).ToHashSet(), _faults);
        return _files.Count;

        void CheckWays(TableFile.Row row, CommonItem item, List<long> sure, List<long> possible)
        {
            if (_sources.FaultOf(item, sure, possible, manager.accessRefCore.getRef) is { } fault)
                _faults.Add(new Fault(row.Place.File, row.Place.Number, fault));
        }
    }

    /// <summary>
    /// A table without a file gives an empty span.
    /// </summary>
    ReadOnlySpan<byte> BytesOf(string table) => _files.GetValueOrDefault(table)?.Bytes;

    public void Key(long key)
    {
        // The first row keeps the key, so a third one with it is also told of the first.
        if (!_keys.TryAdd(key, PlaceOf(Faults.Place!)))
            Report("", $"the key {key} is already in {_keys[key]}");
        // Retired lines have the form "table number", as "mail 12", so the key is put together
        // with its table in the same way.
        if (SavedNames.Retired.Contains($"{Faults.Place!.Table} {key}"))
            Report("", $"the number {key} belonged to something that is gone and saves may still hold: take another");
        // What is combined has its recipe for a source.
        if (Faults.Place!.Table == "bag_item_combine")
            _sources.Add(new CommonItem(EItemType.BAG_ITEM, key), PlaceOf(Faults.Place).File, "");
    }

    public void Below(string column, long value, long limit)
    {
        // The limit itself is already too much: with a limit of 5, 4 passes and 5 is reported.
        if (value < 0 || value >= limit)
            Report(column, $"{value} isn't from 0 to {limit - 1}");
    }

    public void Ref(string column, string table, long id, string? by)
    {
        // The look is noted even for an id of 0, which otherwise means that the cell refers to
        // nothing. Rows of reward_item hand on the reward they belong to, others 0.
        _looks.Add(table, id, Faults.Place is { Table: "reward_item" } place ? RewardOf(place) : 0);
        if (id != 0 && !NumbersOf(table, by).Contains(id))
            Report(column, $"{table} has no {by ?? "row"} {id}");
    }

    public void Text(string column, string key)
    {
        if (key != "" && !Texts.IsKey(key))
            Report(column, $"'{key}' is no key, so that it has one language only");
        // Plain asks whether the key exists; text that is no key passes there, so it gets only the
        // fault above.
        Plain(column, key);
    }

    public void Plain(string column, string text)
    {
        if (Texts.IsKey(text) && Texts.Current.Find(text) == null)
            Report(column, $"there is no text '{text}'");
        // The client keeps these as texts.
        if (column is "effects" or "pre_effects")
            PlayerEffectSerializeInfo.readEffectList(text)?.ForEach(effect => Value(column, effect));
    }

    /// <summary>
    /// Values that hold others are taken apart here, down to the items in them. A case whose
    /// condition fails falls through to the default, as a bonus that some rule reads does.
    /// </summary>
    public void Value(string column, object? value)
    {
        // Set before anything is parsed, since a reader may complain without naming a column.
        _column = column;
        switch (value)
        {
            case BasicResIndexInfo index when index.enable() && Bundle.Find(index.assetPath)?.Has(index.objName) != true:
                Report(column, $"there is no {index.makeIndexName()}");
                break;
            case CommonAssetPathInfo { enable: true } template when Bundle.Find(template.assetPath)?.Has(template.wndObjName) != true
                && WindowTemplate.Find(template.assetPath, template.wndObjName) == null:
                Report(column, $"there is no template {template}");
                break;
            case CommonItem item:
                Item(column, item);
                break;
            case CommonCostItem { item: { } item, count: var count }:
                Item(column, item);
                if (count < 0)
                    Report(column, $"{value} is less than nothing");
                // Only a warning, and one for each type of item, because Warn drops a text it has
                // already given.
                if (item.itemType != EItemType.NONE && Belonging.Of(item.itemType) == null)
                    Warn(column, $"the realm can't give or take this: no class is marked [Belonging(EItemType.{item.itemType})]");
                break;
            case CommonItemRange { item: { } item }:
                Item(column, item);
                break;
            case BagItemDefectCommentItem item:
                Item(column, new CommonItem(item.itemType, item.subId));
                break;
            // An effect for the server needs a kind in the realm. Gaining and spending also carry
            // an item with its count as text, which goes through Value again and so is checked
            // like any cost.
            case PlayerEffectSerializeInfo effect when effect.effect_type.IsServers():
                if (_realm.Find<EffectKind>((long)effect.effect_type) == null)
                    Warn(column, $"the realm has no [Effect] {effect.effect_type}");
                else if (effect.Prepare(_realm) != null
                    && effect.effect_type is EPlayerEffectType.S_GAIN_ITEM or EPlayerEffectType.S_SPEND_ITEM)
                    Value(column, CommonCostItem.readFromStr(effect.effect_info_str));
                break;
            // Those that are only shown tell a sum of others.
            case PlayerPropertyModifier bonus when !column.EndsWith("_show") && _bonuses.Unread(bonus) is { } unread:
                Report(column, $"no rule reads {unread}");
                break;
            default:
                ExpressionCheck.Read(value);
                break;
        }
    }

    void Item(string column, CommonItem item)
    {
        // The file goes along with the column because SourceCheck takes the feature from the
        // file's folder and name, and tells costs and luck by the column.
        if (item.itemType is EItemType.BAG_ITEM or EItemType.CURRENCY)
            _sources.Add(item, PlaceOf(Faults.Place! with { Column = column }).File, column);
        if (item.itemType != EItemType.NONE && ItemTables.TableOf(item.itemType) is { } table)
            Ref(column, table, item.itemId, null);
    }

    long RewardOf(CellPlace place) => long.Parse(_files[place.Table].Rows[place.Line - 2].Cells["reward_id"]);

    HashSet<long> NumbersOf(string table, string? column)
    {
        // Without a column the table's own keys count; the table must be among those that Run has
        // read.
        if (column == null)
            return _numbers[table];
        if (!_numbers.TryGetValue($"{table} {column}", out var numbers))
        {
            // Stored before it is filled, so the file's rows are gone through once for each
            // column. Cells that hold no number are left out, and a table without a file leaves
            // the set empty, so that any id but 0 is reported.
            _numbers[$"{table} {column}"] = numbers = [];
            foreach (var row in _files.GetValueOrDefault(table)?.Rows ?? [])
                if (long.TryParse(row.Cells.GetValueOrDefault(column), out var number))
                    numbers.Add(number);
        }
        return numbers;
    }

    /// <summary>Takes what the tables' own readers say.</summary>
    void ReportCell(string text)
    {
        // The text begins with the place and a colon, which are cut off because Add puts the
        // column before it again. What comes while no cell is being read is dropped.
        if (Faults.Place is { } place)
            Add(place.Column == "" ? place with { Column = _column } : place, text[($"{place}: ".Length)..]);
    }

    void Report(string column, string text) => Add(Faults.Place! with { Column = column }, text);

    /// <summary>At the first place only.</summary>
    void Warn(string column, string text)
    {
        // The text alone decides, not the place, so a text that names a type or effect is given
        // once for all tables.
        if (_warned.Add(text))
            Add(Faults.Place! with { Column = column }, text, isWarning: true);
    }

    void Add(CellPlace place, string text, bool isWarning = false)
    {
        // The reader tells of an unknown column without saying that it is in it.
        var line = PlaceOf(place.Line <= 1 && text.Split('\'') is [_, var unknown, _] ? place with { Column = unknown } : place);
        _faults.Add(new Fault(line.File, line.Number, place.Column == "" ? text : $"{place.Column}: {text}", isWarning));
    }

    /// <summary>
    /// Turns a line of the joined table into the file and line where it was written, which is what
    /// a Fault shows.
    /// </summary>
    TableFile.Line PlaceOf(CellPlace place) => _files[place.Table].PlaceOf(place.Line, place.Column);
}
