namespace Client.Features.Quests;

public enum EQuestsType { NONE, ACHIEVEMENT, DAILY_QUESTS, MAIN_QUESTS, PLOT_QUESTS }

/// <summary>What bars and entrances know of a quest of any kind.</summary>
public interface _IQuests
{
    EQuestsType questsType { get; }

    /// <summary>What is to be done, in one line.</summary>
    string getQuestsDesc();

    void reqGetReward();

    /// <summary>Whether its reward can be claimed.</summary>
    bool isCanDone(bool forceRefresh = true);
}
