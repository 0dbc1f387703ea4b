/*
 * Words the complaints about what the machine lacks, each in English and Chinese through Say.
 * CheckLibraries throws before a window opens if a library can't be loaded, and Game.OpenWindow
 * throws NoDisplay as the same kind of exception; Program catches both, shows the text and exits
 * with Terminal.Refused. NoOpenGL goes another way: Game.EndWithoutOpenGL is handed to the window
 * device, shows the text and ends the process itself.
 */
using System.Runtime.InteropServices;
using static Engine.SystemLanguage;

namespace Desktop;

/// <summary>What the machine lacks, in words for whoever runs the game and can mend it.</summary>
static class MachineFault
{
    /// <summary>
    /// The order counts: CheckLibraries takes the first entry alone for a headless run and both for
    /// one with a window, so a new entry also needs its slice changed.
    /// </summary>
    static readonly (string File, string Package)[] s_libraries = [("libfontconfig.so.1", "libfontconfig1"), ("libX11.so.6", "libx11-6")];

    public static string NoOpenGL => OperatingSystem.IsWindows()
        ? Say(
            "The game needs OpenGL 3.3, which this machine's graphics driver doesn't offer.\n\n"
                + "Please install the newest driver from the maker of the graphics card, or the \"OpenCL, OpenGL and Vulkan "
                + "Compatibility Pack\" from the Microsoft Store. Over a remote desktop OpenGL may be missing: then start the game "
                + "at the machine itself.",
            "游戏需要 OpenGL 3.3，但本机的显卡驱动不支持。\n\n"
                + "请安装显卡厂商提供的最新驱动，或从 Microsoft Store 安装“OpenCL、OpenGL 和 Vulkan 兼容包”。"
                + "远程桌面可能不支持 OpenGL，此时请直接在本机上启动游戏。")
        : Say(
            "The game needs OpenGL 3.3, which this machine's graphics driver doesn't offer.\nPlease update the driver. "
                + "On Debian and Ubuntu the packages libgl1 and libgl1-mesa-dri\nhave one that needs no graphics card.",
            "游戏需要 OpenGL 3.3，但本机的显卡驱动不支持。\n"
                + "请更新显卡驱动；在 Debian 和 Ubuntu 上，安装 libgl1 和 libgl1-mesa-dri 后没有显卡也能运行。");

    /// <summary>
    /// Game.OpenWindow throws this when a player would need a virtual screen. If WAYLAND_DISPLAY is
    /// set there is a desktop after all, and what is missing is its bridge for X11 programs.
    /// </summary>
    public static string NoDisplay => string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"))
        ? Say(
            "There is no display to open a window on. With --drive a virtual one is used, with --headless none.",
            "没有可以打开窗口的显示器。使用 --drive 时会创建虚拟屏幕，使用 --headless 时不需要屏幕。")
        : Say(
            "The game needs XWayland, which this desktop lacks.\nPlease install the package xwayland, and log in to the desktop anew.",
            "游戏需要 XWayland，但当前桌面没有提供。\n请安装软件包 xwayland，然后重新登录桌面。");

    /// <summary>Only Linux leaves it to its users which libraries there are.</summary>
    /// <exception cref="PlatformNotSupportedException">Some are missing.</exception>
    public static void CheckLibraries(bool isHeadless)
    {
        if (!OperatingSystem.IsLinux())
            return;
        // Loading is the test itself, by the name the system's loader would look for. ToList runs
        // it once, or each later use of the query would load again.
        var missing = s_libraries[..(isHeadless ? 1 : 2)].Where(static one => !NativeLibrary.TryLoad(one.File, out _)).ToList();
        if (missing.Count == 0)
            return;
        // With both missing, this gives "libfontconfig.so.1, libX11.so.6" for the sentence, and
        // the next line "libfontconfig1 libx11-6", spaced so that it can be pasted after apt
        // install.
        var files = string.Join(", ", missing.Select(static one => one.File));
        var packages = string.Join(' ', missing.Select(static one => one.Package));
        throw new PlatformNotSupportedException(Say(
            $"The game needs {files}, which this system lacks.\nOn Debian and Ubuntu this installs it: sudo apt install {packages}",
            $"系统缺少游戏需要的 {files}。\n在 Debian 和 Ubuntu 上可以这样安装：sudo apt install {packages}"));
    }
}
