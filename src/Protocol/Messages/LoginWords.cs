namespace Protocol;

/// <summary>What a connection to the login server may be for, told by the free text of its handshake.</summary>
public static class LoginWords
{
    /// <summary>Only the account's characters are asked for. The server's answer repeats the word.</summary>
    public const string CharacterList = "get_character_list";

    /// <summary>The account is new. Asking again with the same password does no harm.</summary>
    public const string NewAccount = "new_account";
}
