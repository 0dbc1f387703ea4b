namespace Client.Actors;

/// <summary>One clip of one player, such as a move of a battle's camera.</summary>
public sealed class AnimationPlayData()
{
    public ClipPlayer? anim;
    public string animName = "";

    public AnimationPlayData(ClipPlayer? anim, string animName) : this() => (this.anim, this.animName) = (anim, animName);

    ClipPlayer? Player => anim.Exists() ? anim : null;

    public bool checkLegal() => Player != null;
    public bool isSame(ClipPlayer? anim, string animName) => this.anim == anim && this.animName == animName;

    /// <summary>Stops the player's other clips. False without a player.</summary>
    public bool play()
    {
        Player?.Play(animName);
        return checkLegal();
    }

    public void stop() => Player?.Stop();

    /// <summary>Rests in the clip's first pose. False without a player.</summary>
    public bool reset()
    {
        Player?.Rewind(animName);
        return checkLegal();
    }
}
