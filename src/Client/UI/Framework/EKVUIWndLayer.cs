namespace Client.UI;

/// <summary>
/// Windows of a higher layer stand before all of a lower one. Questions stand before everything, or nobody could answer them
/// under a cover that waits for the answer.
/// </summary>
public enum EKVUIWndLayer
{
    NONE, GAME_WORLD_UI_NOOP, GAME_WORLD_UI, BACKGROUND, NORMAL_NOOP, NORMAL, ADDITION_NOOP, ADDITION, NOTICE_NOOP, NOTICE,
    TOP_NOOP, TOP, QUESTION,
}
