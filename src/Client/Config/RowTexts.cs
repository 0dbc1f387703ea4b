/*
 * Extends table rows with methods that build their display texts, mostly by passing a text field
 * and its arguments to Text.
 */
namespace Client.Config;

/// <summary>Texts that rows put together.</summary>
public static class RowTexts
{
    extension(PlayerLevelRefObj row)
    {
        public string getUnlockSystem() => Text(row.unlock_system, row.unlock_system_args);
    }

    extension(SimpleUnlockRefObj row)
    {
        public string getUnlockTip() => Text(row.unlock_tip, row.unlock_tip_args);
    }

    extension(ArenaWineRefObj row)
    {
        public string getDesc() => Text(row.desc, row.desc_args);
    }

    extension(ActiveBoxRefObj row)
    {
        public string getDesc() => Text(row.desc, row.desc_args);
    }

    /// <summary>
    /// OfType drops ids for which getRef finds no row, so a stale id leaves no gap: sure 3 and
    /// possible 5 and 9, with no row for 5, list the names of 3 and 9.
    /// </summary>
    extension(CurrencyRefObj row)
    {
        /// <summary>The names of the ways to get it, the sure ones first.</summary>
        public string getSource() =>
            Listed(
                row.sure_access.Concat(row.possible_access)
                    .Select(GRefdataCoreMgr.instance.accessRefCore.getRef)
                    .OfType<AccessRefObj>()
                    .Select(static way => Text(way.name)));
    }

    extension(ZRMinionCardStar star)
    {
        public string getLordLevelCnndTip() => Text(star.lord_level_cnnd_tip, star.lord_level_cnnd_tip_args);
    }

    extension(BagItemRefObj row)
    {
        // Returned as it stands, title or fallback key, without going through Text as the others
        // do.
        public string getTitleName() => row.item_use_title == "" ? "#2_win_bazaar_use_lucky_title" : row.item_use_title;
    }
}
