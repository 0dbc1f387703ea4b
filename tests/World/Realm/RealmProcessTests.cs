using System.Diagnostics;
using Realm.Hosting;

namespace Tests;

public sealed class RealmProcessTests
{
    [Fact]
    public async Task Games_share_a_realm_that_ends_with_the_last_of_them()
    {
        var folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
        Process? started = null;
        using var first = await RealmLink.Join(folder, Start);
        using var second = await RealmLink.Join(folder, () => throw new InvalidOperationException("one runs already"));
        Assert.Equal(first.Address, second.Address);
        Assert.Equal("", await second.Tell(["time", "+1h"]));
        Assert.Contains("doesn't know 'dance'", (await Assert.ThrowsAsync<ArgumentException>(() => first.Tell(["dance"]))).Message);
        using var content = new HttpClient();
        Assert.Contains($"{first.Address.LoginPort}", await content.GetStringAsync(first.Address.Content + "/login_server/1/1/latest.txt"));

        first.Dispose();
        Assert.Equal("", await second.Tell(["cut"]));
        second.Dispose();
        await started!.WaitForExitAsync(new CancellationTokenSource(TimeSpan.FromSeconds(30)).Token);
        Assert.Null(RealmAddress.Read(folder));
        Directory.Delete(folder, recursive: true);

        void Start() => started = Process.Start("dotnet", [PlayTests.Program, "--realm", "--for-games", "--data", folder]);
    }
}
