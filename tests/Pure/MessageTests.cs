using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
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
        { new GS2GC_041_006_RetRejectFriendApp(-2), "29 06 FF FF FF FE" },
        { new Common_ItemInfo((int)EItemType.BAG_ITEM, 1001, 5), "00 00 00 00 00 02 00 00 00 00 00 00 03 E9 00 00 00 00 00 00 00 05" },
        { new C2S_BasicClientVerifyInfo { userName = "u" }, "00 00 00 00 00 00 00 01 75 00 00 00 00" },
        {
            new GS2GC_054_001_RetKeyValueList([new(1, -1)]),
            "36 01 00 01 00 00 00 10 00 00 00 00 00 00 00 01 FF FF FF FF FF FF FF FF"
        },
        { new GS2GC_003_054_OnHorseLampVersionChg("é"), "03 36 00 02 C3 A9" },
    };

    [Theory, MemberData(nameof(Packages))]
    public void Bytes_are_those_of_the_servers(_IKVProtocolStructure message, string bytes) =>
        Assert.Equal(bytes, BitConverter.ToString(message.makeFullPackage()).Replace('-', ' '));

    [Fact]
    public void Each_message_is_found_by_its_numbers()
    {
        var registry = new Registry();
        Protocol.Registration.Register(registry);
        foreach (var type in Classes.Where(static type => type.IsDefined(typeof(MessageAttribute))))
        {
            var message = (_IKVProtocolStructure)Activator.CreateInstance(type)!;
            var route = Enum.Parse<Route>(type.Name.Split('_')[0]);
            Assert.IsType(type, MessageGroup.NewMessage(registry, route, message.getMainOrder(), message.getSubOrder()));
            if (message.getMainOrder() > 0)
                Assert.StartsWith($"{route}_{message.getMainOrder():000}_{message.getSubOrder():000}_", type.Name);
        }
    }

    [Fact]
    public void Every_message_and_record_comes_back_as_it_was_sent()
    {
        foreach (var type in Classes)
        {
            var sent = (_IKVProtocolStructure)Filled(type, new Random(1));
            var bytes = sent.makePackage();
            Assert.Equal(sent.GetBufSize(), bytes.Length);
            var received = (_IKVProtocolStructure)Activator.CreateInstance(type)!;
            received.readPackage(bytes);
            Assert.Equal(Describe(sent), Describe(received));
        }
    }

    [Fact]
    public void An_older_peer_leaves_out_the_end_and_a_newer_one_adds_to_records()
    {
        var rank = new GS2GC_003_004_RetRankInfo();
        rank.readPackage(Bytes("00 00 00 07"));
        Assert.Equal("{rankId:7, myRank:0, score:0, hasReward:False, myGuildName:, }", rank.ToString());

        var pairs = new GS2GC_054_001_RetKeyValueList();
        pairs.readPackage(Bytes(
            "00 02  00 00 00 12 00 00 00 00 00 00 00 01 00 00 00 00 00 00 00 02 FF FF  00 00 00 08 00 00 00 00 00 00 00 03"));
        Assert.Equal("{key:1, value:2, }{key:3, value:0, }", string.Concat(pairs.valueList));
    }

    [Theory]
    [InlineData(typeof(GS2GC_041_006_RetRejectFriendApp), "", "a first field of 4 bytes where 0 are left")]
    [InlineData(typeof(GS2GC_003_054_OnHorseLampVersionChg), "00 09 61", "a text of 9 bytes where 1 are left")]
    [InlineData(typeof(GS2GC_054_001_RetKeyValueList), "7F FF 00 00 00 00", "a list of 131068 bytes where 4 are left")]
    [InlineData(typeof(GS2GC_054_001_RetKeyValueList), "00 01 FF FF FF FF", "a record of -1 bytes where 0 are left")]
    [InlineData(typeof(GS2GC_054_050_OnKeyValueChged), "00 00 00 11 00", "a record of 17 bytes where 1 are left")]
    [InlineData(typeof(GS2GC_001_022_SendSerializeMsg), "00 00 00 01 7F FF FF FF 00", "an array of 2147483647 bytes where 1 are left")]
    public void Lengths_that_leave_their_frame_are_refused(Type type, string body, string fault)
    {
        var message = (_IKVProtocolStructure)Activator.CreateInstance(type)!;
        Assert.Equal($"{type.Name}: {fault}", Assert.Throws<ProtocolException>(() => message.readPackage(Bytes(body))).Message);
    }

    [Fact]
    public void What_is_too_long_for_the_form_is_never_sent()
    {
        var text = Assert.Throws<ProtocolException>(() => new GC2GS_004_005_ReqChgName(new string('名', 11000)).makeFullPackage());
        var list = Assert.Throws<ProtocolException>(() => new GC2GS_003_014_ReqPlayerBaseInfoList([.. new long[40000]]).makeFullPackage());
        Assert.Equal("GC2GS_004_005_ReqChgName: a text of 33000 bytes is too long to send", text.Message);
        Assert.Equal("GC2GS_003_014_ReqPlayerBaseInfoList: a list of 40000 is too long to send", list.Message);
    }

    [Fact]
    public void No_secret_reaches_a_text_form()
    {
        var secret = new Regex("password|token|checkCode|key$|^custom", RegexOptions.IgnoreCase);
        foreach (var field in Classes.SelectMany(Fields).Where(field => field.FieldType == typeof(string) && secret.IsMatch(field.Name)))
            Assert.Contains($"{field.Name}:***, ", Activator.CreateInstance(field.DeclaringType!)!.ToString());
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
        _IKVProtocolStructure record => $"({string.Join(", ", Fields(record.GetType()).Select(one => Describe(one.GetValue(record))))})",
        _ => $"{value}"
    };

    static IEnumerable<Type> Classes => typeof(_IKVProtocolStructure).Assembly.GetTypes()
        .Where(static type => type.IsClass && type.IsAssignableTo(typeof(_IKVProtocolStructure)));

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    static FieldInfo[] Fields(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);
}
