namespace Client.Platform.Bridge;

/// <summary>A text from the host isn't what it was declared to be.</summary>
public sealed class ConvertEx : Exception
{
    public enum Order { ToSingleString, ToArrayString, ToSingleObject, ToObjectArray }

    public ConvertEx(Order order, Exception cause) : base($"{order}", cause) => this.order = order;
    public ConvertEx(Order order, string info) : base($"order: {order}, info: {info}") => this.order = order;

    public Order order { get; }
}
