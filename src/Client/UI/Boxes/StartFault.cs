namespace Client.UI;

/// <summary>Ends a step of the start with words for the player.</summary>
/// <param name="detail">Follows in the report what the step says of its failure.</param>
/// <param name="mayPass">The cause may pass, so that another try is worth it.</param>
sealed class StartFault(string message, string detail = "", bool mayPass = false) : Exception(message)
{
    public string Detail => detail;
    public bool MayPass => mayPass;
}
