using System.Buffers.Binary;
using System.Text;
using System.Text.Json;

namespace Client.Platform.Bridge;

/// <summary>
/// One end of the connection between game and host: frames of a length, high byte first, and a <see cref="MessagePack"/>.
/// </summary>
public sealed class PackStream(Stream stream) : IDisposable
{
    const int HeadLength = 4, LongestFrame = 4 << 20;

    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(5);

    readonly Lock _writing = new();

    /// <summary>The next message that can be read, with its number.</summary>
    /// <exception cref="IOException">The connection has ended, or the other side is not to be trusted.</exception>
    public async Task<(int Id, SocketMessage Message)> Read()
    {
        while (true)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(await Read(HeadLength).ConfigureAwait(false));
            Log.Debug($"ReceiveMessage toReadLength = {length}, totalLength = {(long)length + HeadLength}");
            if (length is < 0 or > LongestFrame)
                throw new IOException($"a frame claims to be {(uint)length} bytes long");
            var text = Encoding.UTF8.GetString(await Read(length).ConfigureAwait(false));
            try
            {
                var pack = BridgeJson.Read<MessagePack>(text);
                var message = BridgeJson.Read<SocketMessage>(pack?.RequestData ?? "") ?? throw new JsonException("it is empty");
                return (pack!.MessageId, message);
            }
            catch (JsonException fault)
            {
                Log.Warning($"A frame of the bridge is dropped: {fault.Message}");
            }
        }
    }

    /// <summary>Sends a message. Any thread may call this.</summary>
    /// <exception cref="IOException">The connection has ended, or the other side reads no more.</exception>
    public void Write(int id, SocketMessage message)
    {
        byte[] frame =
        [
            .. new byte[HeadLength],
            .. Encoding.UTF8.GetBytes(BridgeJson.Write(new MessagePack(id, BridgeJson.Write(message)))),
        ];
        BinaryPrimitives.WriteInt32BigEndian(frame, frame.Length - HeadLength);
        using var patience = new CancellationTokenSource(s_patience);
        try
        {
            lock (_writing)
                stream.WriteAsync(frame, patience.Token).AsTask().GetAwaiter().GetResult();
        }
        catch (Exception fault) when (fault is ObjectDisposedException or OperationCanceledException)
        {
            throw new IOException(fault.Message, fault);
        }
    }

    public void Dispose() => stream.Dispose();

    async Task<byte[]> Read(int count)
    {
        var bytes = new byte[count];
        try
        {
            for (int total = 0, read; total < count; total += read)
            {
                read = await stream.ReadAsync(bytes.AsMemory(total)).ConfigureAwait(false);
                Log.Debug($"ReceiveMessage lengthRead = {read}, totalLength = {total}");
                if (read == 0)
                    throw new EndOfStreamException("client is disconnect.");
            }
        }
        catch (ObjectDisposedException fault)
        {
            throw new IOException(fault.Message, fault);
        }
        return bytes;
    }
}
