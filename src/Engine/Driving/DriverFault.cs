namespace Engine;

/// <summary>A step of the driver that can't be done; the message is for the one who wrote the step.</summary>
public sealed class DriverFault(string message) : Exception(message);
