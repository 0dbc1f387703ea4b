using System.Buffers.Binary;
using Raylib_cs;

namespace Engine;

/// <summary>The picture in title bar and taskbar, for which the system chooses the size that suits it.</summary>
static class WindowIcon
{
    const int Head = 6, Entry = 16;

    /// <param name="file">Of icons that are PNGs.</param>
    public static unsafe void Use(ReadOnlySpan<byte> file)
    {
        var images = new Raylib_cs.Image[BinaryPrimitives.ReadInt16LittleEndian(file[4..])];
        fixed (byte* start = file)
        fixed (byte* png = ".png\0"u8)
            for (var i = 0; i < images.Length; i++)
            {
                var entry = file.Slice(Head + Entry * i, Entry);
                var length = BinaryPrimitives.ReadInt32LittleEndian(entry[8..]);
                var place = BinaryPrimitives.ReadInt32LittleEndian(entry[12..]);
                images[i] = Raylib.LoadImageFromMemory((sbyte*)png, start + place, length);
            }
        fixed (Raylib_cs.Image* all = images)
            Raylib.SetWindowIcons(all, images.Length);
        Array.ForEach(images, Raylib.UnloadImage);
    }
}
