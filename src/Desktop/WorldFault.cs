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
            return open();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or SqliteException)
        {
            throw new ArgumentException(Reason(folder, fault), fault);
        }
    }

    public static string IsElsewhere(string folder, string other) => Say(
        $"The world in {folder} is open in a game that knows it as {other}. Please end that game first.",
        $"{folder} 中的存档已在另一个游戏中以 {other} 打开，请先退出那个游戏。");

    public static string IsOlder => Say(
        "An older version of the game is still open. Please close it first.",
        "旧版本的游戏仍在运行，请先将其关闭。");

    static string Reason(string folder, Exception fault) => fault switch
    {
        UnauthorizedAccessException
            or SqliteException { SqliteErrorCode: raw.SQLITE_PERM or raw.SQLITE_READONLY or raw.SQLITE_CANTOPEN or raw.SQLITE_AUTH } => Say(
            $"The world in {folder} can't be written. Does it belong to another user of this machine?",
            $"无法写入 {folder} 中的存档，它可能属于本机的其他用户。"),
        SqliteException { SqliteErrorCode: raw.SQLITE_BUSY or raw.SQLITE_LOCKED } => Say(
            $"Another program has the world in {folder} open. Please close it there first.",
            $"{folder} 中的存档正被其他程序占用，请先关闭该程序。"),
        _ when fault is SqliteException || s_full.Contains(fault.HResult) => Say(
            "The world can't be saved. Is the disk full?",
            "无法写入存档，请检查磁盘空间。"),
        _ => fault.Message,
    };
}
