namespace Realm.Shared;

public static class WornGear
{
    /// <summary>The medal that stands beside the person's name in lists; 0 for none.</summary>
    public static (long Id, int Level) Gear(this Person person)
    {
        var profile = person.Profile();
        return (
            profile.gearId,
            profile.gearListData?.gearList.Find(one => one.gearId == profile.gearId)?.level ?? (profile.gearId == 0 ? 0 : 1));
    }
}
