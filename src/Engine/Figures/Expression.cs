/*
 * Numbers the moods from 0 to 4, which FaceCue uses as columns.
 */
namespace Engine;

public enum Expression { Calm, Smiling, Stern, Sad, Surprised }
