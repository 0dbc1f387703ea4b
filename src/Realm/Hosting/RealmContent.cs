using Realm.Cdn;

namespace Realm.Hosting;

/// <summary>
/// The content network beside a realm. It tells clients where the servers are, and offers the packaged files as the newest
/// there are.
/// </summary>
public static class RealmContent
{
    const string Version = "1", Client = "0.6.51.0", System = "android";
    const int Platform = 1, Channel = 0, Area = 1;

    /// <summary>As the files name it.</summary>
    const int NoUpdate = 2;

    /// <summary>The version of the clients, as they compare it.</summary>
    public static int ClientNumber => Client.Split('.').Aggregate(0, static (number, part) => number * 100 + int.Parse(part));

    /// <param name="port">Taken if it is free.</param>
    public static async Task<CdnServer> Start(LocalRealm realm, int port = 0)
    {
        var root = PackagedFiles.Root;
        var (notice, since) = (realm.MishapNotice, Time.UtcMs);
        if (notice == "")
            (notice, since) = (realm.LastNotice.Text, realm.LastNotice.SinceMs);
        var cdn = await CdnServer.Start(port, realm.Publisher.Folder, root).ConfigureAwait(false);
        cdn.Mend = file =>
            Path.GetFileName(file) == BundleVersions.Name && Path.GetDirectoryName(Path.GetDirectoryName(file)) == root
                ? MendVersions(file)
                : null;
        var gifts = new GiftService(realm);
        cdn.Service = request => realm.AccountService.Answer(request) ?? gifts.Answer(request);
        realm.ClientVersion = Version;
        // The list of what is published is made from this one.
        Log.Guard("the list of bundles", () => MendVersions(Path.Combine(root, "game", BundleVersions.Name)));
        Offer(cdn, realm.Publisher);
        realm.Publisher.Changed += () => Offer(cdn, realm.Publisher);
        cdn.Publish($"login_server/{Platform}/{Area}", Version, new
        {
            loginServerIp = "127.0.0.1", loginServerPort = realm.LoginPort, giftExchangeUrl = cdn.Address + GiftService.Path,
        });
        cdn.Publish($"client_platform_config/{Platform}/{Channel}/{Area}/{System}", Version, new
        {
            login = (string[])[AccountWords.Guest, .. AccountWords.Identities], charge = (string[])[],
        });
        // Later, since the names need the tables. Clients ask for them once the login server has answered.
        realm.Main.Post(() =>
        {
            OfferServers(cdn, realm.TongueOf(EZRLanguage.EN_US));
            OfferServers(cdn, realm.TongueOf(EZRLanguage.ZH_CN), "zh");
        });
        realm.FunctionsSwitched = () => cdn.Publish(
            $"switch/{Platform}/{Area}/{GameServers.All[0].TypeId}",
            Version,
            realm.Functions().Select(static one => new
            {
                id = one.Key,
                is_open = one.Value,
                min_version = "",
                max_version = "",
            }));
        realm.FunctionsSwitched();
        cdn.Publish($"notice/{Platform}/notice.txt", notice == "" ? [] : (object[])[Notice(notice, since)]);
        realm.Noticed += text => cdn.Publish($"notice/{Platform}/notice.txt", (object[])[Notice(text, Time.UtcMs)]);
        cdn.Publish($"area_map/{Platform}/area_map.txt", new Dictionary<string, int> { ["default"] = Area });
        return cdn;
    }

    static void OfferServers(CdnServer cdn, Tongue tongue, string language = "") => cdn.Publish(
        $"server_list/{Platform}/{Area}",
        Version,
        GameServers.All.Select(server => new
        {
            serverId = server.Id,
            usTypeId = server.TypeId,
            serverName = tongue.Say(server.Name),
            onlineState = server.IsOpen ? EServerOnlineState.OPEN : EServerOnlineState.TEMP_CLOSED,
            showState = server == GameServers.All[^1] ? EServerShowState.NEW : EServerShowState.NORMAL,
        }),
        language);

    static void Offer(CdnServer cdn, Publisher publisher)
    {
        Log.Guard("the published scripts", () => ScriptBundle.Write(publisher));
        cdn.Publish(
            $"client_config/common/{Client}/{System}",
            Version,
            new
            {
                resUpdateCDNUrlRootList = cdn.Address,
                resUpdateRawUrlRootList = cdn.Address,
                areaUpdatePath = "area",
                gameUpdatePath = "game",
                hotfixUpdatePath = FolderOf(PackageKind.Module),
                mendorUpdatePath = FolderOf(PackageKind.Patch),
                clientUpdateType = NoUpdate,
                newClientVersion = Client.Replace('.', '_'),
                newClientUpdateUrl = "",
                platformId = Platform,
                customerServiceURL = "",
                customerServiceEmail = "",
                isOpenPHPAD = true,
                phpADUrl = cdn.Address,
            });

        // An address that is named costs every start a download, so only what is there has one.
        string FolderOf(PackageKind kind) => publisher.Find(kind)?.Path is { } path ? path[..path.LastIndexOf('/')] : "";
    }

    /// <summary>The list of a folder's bundles is made anew from them where it is damaged or gone; null while it is neither.</summary>
    static byte[]? MendVersions(string file)
    {
        var folder = Path.GetDirectoryName(file)!;
        if (!Directory.Exists(folder) || File.Exists(file) && BundleVersions.IsSound(File.ReadAllBytes(file)))
            return null;
        Log.Warning($"{file} is damaged and is made anew");
        var bundles = Directory.EnumerateFiles(folder, "*.qpk", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(folder, path).Replace('\\', '/'));
        var list = BundleVersions.Make(folder, bundles);
        // An installed game may not be allowed to write there.
        Log.Guard(file, () => SafeFile.Write(file, list));
        return list;
    }

    static object Notice(string text, long sinceMs)
    {
        var since = Time.LocalAt(sinceMs);
        return new
        {
            beginTime = $"{since:yyyy-MM-dd HH:mm:ss}",
            endTime = $"{since.AddDays(1):yyyy-MM-dd HH:mm:ss}",
            noticeList = (object[])
                [
                    new
                    {
                        content = text.Split(" | ")
                            .Select(static part => new { type = part.StartsWith("http") ? "IMAGE" : "TEXT", content = part }),
                    },
                ],
        };
    }
}
