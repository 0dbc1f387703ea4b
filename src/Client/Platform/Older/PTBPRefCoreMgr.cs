namespace Client.Platform;

/// <summary>The tables of platforms. They come with the program, and are read when somebody first asks.</summary>
public sealed class PTBPRefCoreMgr : PTBSingleton<PTBPRefCoreMgr>
{
    public const string BundlePath = "refdata/plat_refdata.qpk";

    public static IReadOnlyList<string> Tables { get; } = [Logins, Payments, Countries];

    const string Logins = "app_login_platform", Payments = "app_pay_platform", Countries = "ios_country_login";

    public Table<PTBAppLoginPlatformRefObj> appLoginPlatformMap { get; } = new(Logins);
    public Table<PTBAppPayPlatformRefObj> appPayPlatformMap { get; } = new(Payments);
    public Table<PTBIOSCountryLoginRefObj> iosCountryLoginMap { get; } = new(Countries);

    public sealed class Table<T> where T : class, ITableRow<T>, new()
    {
        readonly QXBasicMapRefCore<T> _rows;

        internal Table(string name)
        {
            _rows = new(name);
            _rows.Read(static table => Bundle.Find(BundlePath)?.Load<DataAsset>(table)?.Bytes);
        }

        /// <summary>Null for a row that isn't there, which is logged.</summary>
        public T? Demand(long key)
        {
            var row = _rows.getRef(key);
            if (row == null)
                Log.Error($"{_rows.Table} has no row {key}");
            return row;
        }
    }
}
