using System.Collections;
using System.Reflection;
using System.Text;
using Protocol;

namespace Tests;

public sealed class MessageTests
{
    public static TheoryData<_IKVProtocolStructure, string> Packages => new()
    {
        { new GC2GS_007_002_ReqHeroLevelUp(1001, true), "07 02 00 00 00 00 00 00 03 E9 01" },
        { new GC2GS_003_002_ReqPlayerRankList(221, 1, 100), "03 02 00 00 00 DD 00 00 00 01 00 00 00 64" },
        { new PTBGC2LS_001_002_EnterGame { serverId = 1001 }, "01 02 00 00 03 E9" },
        { new GC2GS_054_001_ReqKeyValueList(), "36 01" },
        { new PTBCOMMM_250_2_DelegateEvent { delegateId = 7 }, "FA 02 00 00 00 07 00 00 00 00" },
        { new Common_ItemInfo((int)EItemType.BAG_ITEM, 1001, 5), "00 00 00 00 00 02 00 00 00 00 00 00 03 E9 00 00 00 00 00 00 00 05" },
        { new C2S_BasicClientVerifyInfo { userName = "u" }, "00 00 00 00 00 00 00 01 75 00 00 00 00" },
        {
            new GS2GC_041_006_RetRejectFriendApp(-2), "29 06 FF FF FF FE"
        },
        {
            new GS2GC_054_001_RetKeyValueList([new(1, -1)]),
            "36 01 00 01 00 00 00 10 00 00 00 00 00 00 00 01 FF FF FF FF FF FF FF FF"
        },
        { new GS2GC_003_054_OnHorseLampVersionChg("é"), "03 36 00 02 C3 A9" },
    };

    [Theory, MemberData(nameof(Packages))]
    public void Bytes_are_those_of_the_servers(_IKVProtocolStructure message, string bytes) =>
        Assert.Equal(bytes, Convert.ToHexString(message.makeFullPackage()).Chunk(2).Select(static pair => new string(pair)).Aggregate(static (a, b) => $"{a} {b}"));

    [Fact]
    public void Every_message_and_record_comes_back_as_it_was_sent()
    {
        var types = typeof(_IKVProtocolStructure).Assembly.GetTypes().Where(static type => type.IsClass && type.IsAssignableTo(typeof(_IKVProtocolStructure)));
        foreach (var type in types)
        {
            var sent = (_IKVProtocolStructure)Filled(type, new Random(1));
            var bytes = sent.makePackage();
            var received = (_IKVProtocolStructure)Activator.CreateInstance(type)!;
            received.readPackage(bytes);
            Assert.Equal(Describe(sent), Describe(received));
        }
    }

    /// <summary>An object whose every field, and every field of what it holds, has a value of its own.</summary>
    static object Filled(Type type, Random random)
    {
        if (type == typeof(string))
            return $"名{random.Next()}";
        if (type == typeof(byte[]))
            return BitConverter.GetBytes(random.NextInt64());
        if (type == typeof(bool))
            return true;
        if (type.IsEnum)
            return Enum.ToObject(type, random.Next());
        if (type.IsPrimitive)
            return Convert.ChangeType(random.Next(1, 128), type);
        var made = Activator.CreateInstance(type)!;
        if (made is IList list)
            for (var i = 0; i < 2; i++)
                list.Add(Filled(type.GetGenericArguments()[0], random));
        else
            foreach (var field in Fields(type))
                field.SetValue(made, Filled(field.FieldType, random));
        return made;
    }

    static string Describe(object? value) => value switch
    {
        byte[] bytes => Convert.ToHexString(bytes),
        IList list => $"[{string.Join(", ", list.Cast<object>().Select(Describe))}]",
        _IKVProtocolStructure record => $"({string.Join(", ", Fields(record.GetType()).Select(field => Describe(field.GetValue(record))))})",
        _ => $"{value}"
    };

    static FieldInfo[] Fields(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);
}
