/*
 * Turns failures to open a world into advice that the user can follow. RealmOfGame opens its lock
 * and its realms through Explained, which catches file, access and SQLite errors, has Reason
 * choose the words and throws them as an ArgumentException for Program to show. IsElsewhere and
 * IsOlder are worded here too, but RealmOfGame throws them itself.
 */
using Engine;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using static Engine.SystemLanguage;

namespace Desktop;

/// <summary>Why a world can't be opened, in words for whoever runs the game and can mend it.</summary>
static class WorldFault
{
    /// <summary>ENOSPC, and how Windows says the same.</summary>
    static readonly int[] s_full = [28, unchecked((int)0x80070027), unchecked((int)0x80070070)];

    /// <exception cref="ArgumentException">Tells the reason.</exception>
    public static T Explained<T>(string folder, Func<T> open)
    {
        try
        {
            // The result goes back as it is, even null, by which RealmOfGame learns that it didn't
            // get the lock. Other kinds of exception pass through unexplained.
            return open();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or SqliteException)
        {
            // The first fault stays as the inner exception, since the new message no longer holds
            // its codes.
            throw new ArgumentException(Reason(folder, fault), fault);
        }
    }

    public static string IsElsewhere(string folder, string other) => Say(
        $"The world in {folder} is open in a game that knows it as {other}. Please end that game first.",
        $"{folder} 中的存档已在另一个游戏中以 {other} 打开，请先退出那个游戏。");

    public static string IsOlder => Say(
        "An older version of the game is still open. Please close it first.",
        "旧版本的游戏仍在运行，请先将其关闭。");

    /// <summary>
    /// The arms go from the particular to the general. The one about saving takes every
    /// SqliteException that is left, so a new SQLite case must stand above it. Other faults count
    /// as a full disk only by their HResult, and the rest keep their own message.
    /// </summary>
    static string Reason(string folder, Exception fault) => fault switch
    {
        UnauthorizedAccessException
            or SqliteException { SqliteErrorCode: raw.SQLITE_PERM or raw.SQLITE_READONLY or raw.SQLITE_CANTOPEN or raw.SQLITE_AUTH } => Say(
            $"The world in {folder} can't be written. Does it belong to another user of this machine?",
            $"无法写入 {folder} 中的存档，它可能属于本机的其他用户。"),
        SqliteException { SqliteErrorCode: raw.SQLITE_BUSY or raw.SQLITE_LOCKED } => Say(
            $"Another program has the world in {folder} open. Please close it there first.",
            $"{folder} 中的存档正被其他程序占用，请先关闭该程序。"),
        SqliteException
        {
            // These share the primary code SQLITE_IOERR, so only the extended code tells them
            // apart from other read and write errors. It carries the primary code in its low byte:
            // SQLITE_IOERR_SHMOPEN is 10 + 18 * 256 = 4618.
            SqliteExtendedErrorCode: raw.SQLITE_IOERR_SHMOPEN or raw.SQLITE_IOERR_SHMSIZE or raw.SQLITE_IOERR_SHMMAP
                or raw.SQLITE_IOERR_SHMLOCK or raw.SQLITE_IOERR_LOCK or raw.SQLITE_IOERR_RDLOCK or raw.SQLITE_IOERR_UNLOCK
                or raw.SQLITE_IOERR_CHECKRESERVEDLOCK,
        } => Say(
            $"The drive of {folder} can't hold a world, as it has no file locks or no shared memory. So it is with network drives and "
                + "with folders that a virtual machine shares with its host. Please choose a folder on this machine's own disk: "
                + "start the game with --data FOLDER.",
            $"{folder} 所在的磁盘不支持文件锁或共享内存，无法存放存档。网络驱动器以及虚拟机与主机共享的文件夹常有这种情况。"
                + "请使用 --data 参数启动游戏，并指定本机磁盘上的文件夹。"),
        _ when fault is SqliteException || s_full.Contains(fault.HResult) => Say(
            "The world can't be saved. Is the disk full?",
            "无法写入存档，请检查磁盘空间。"),
        _ => fault.Message,
    };
}
