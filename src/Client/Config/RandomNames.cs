namespace Client.Config;

/// <summary>Names and lines picked from the tables. What isn't there is reported and gives an empty text.</summary>
public static class RandomNames
{
    /// <summary>Doesn't break, so that both parts of a name stay on one line.</summary>
    const string ChineseGap = "\u00A0";

    extension(GRefdataCoreMgr tables)
    {
        /// <summary>A name for a new player, in the language of the texts.</summary>
        public string GetRandomInitName() => IsChinese ? tables.GetRandomInitNameInCn() : tables.GetRandomInitNameInEn();

        public string GetRandomInitNameInCn() => Full(tables.playerNameZhCnCore.refList, ChineseGap);
        public string GetRandomInitNameInEn() => Full(tables.playerNameEnUsCore.refList, " ");
        public string GetRandomInitNameInRu() =>
            Given(tables.playerNameRuRuCore.refList) is { Length: > 0 } name ? $"{name}_{Random.Shared.Next(100_000, 1_000_000)}" : "";
        public string GetRandomInitNameInTr() => Given(tables.playerNameTrTrCore.refList);

        public string GetRandomChildName(EChildSexType sex) =>
            IsChinese ? tables.GetRandomChildNameInCn() : tables.GetRandomChildNameInEn();
        public string GetRandomChildNameInCn() => Given(tables.playerNameZhCnCore.refList);
        public string GetRandomChildNameInEn() => Given(tables.playerNameEnUsCore.refList);
        public string GetRandomChildNameInRu(EChildSexType sex) => Given(Boys(sex, tables.childNameRuRuBoyCore.refList));
        public string GetRandomChildNameInTr(EChildSexType sex) => Given(Boys(sex, tables.childNameTrTrBoyCore.refList));

        public string GetRandomPetName() => tables.petNameRefCore.refList.GetRandomItem() is { } row ? Text(row.pet_name) : None();

        /// <summary>Null if nothing is to be said.</summary>
        public string? getRandomChatMessage(EAdultSceneType scene, EChildSexType sex) =>
            tables.getRandomChatMessageList(scene, sex).GetRandomItem();

        public List<string>? getRandomChatMessageList(EAdultSceneType scene, EChildSexType sex)
        {
            var known = sex == EChildSexType.NONE ? EChildSexType.BOY : sex;
            return tables.adultChatRefCore.getRef(row => row.scene_enum == scene && row.sex == known)?.chat_list;
        }

        public string? getRandomChildGreetingMessage(EAdultGreetingStageType stage) =>
            tables.adultGreetingRefCore.getRef(row => row.stage_enum == stage)?.greeting_list.GetRandomItem();
    }

    static bool IsChinese => GameSetting.instance.getCurrentLanguage() is EZRLanguage.ZH_CN or EZRLanguage.ZH_TW;

    static string Full<T>(List<T> names, string gap) where T : FullName =>
        names.Count == 0 ? None() : Pick(names, static row => row.prefixName) + gap + Pick(names, static row => row.suffixName);

    static string Given<T>(List<T> names) where T : GivenName => Pick(names, static row => row.suffixName) ?? None();

    /// <summary>The names where the child is a boy. Girls have none of their own in these languages.</summary>
    static List<T> Boys<T>(EChildSexType sex, List<T> names) => sex == EChildSexType.BOY ? names : [];

    static string? Pick<T>(List<T> names, Converter<T, string> part) =>
        names.ConvertAll(part).FindAll(static name => name != "").GetRandomItem();

    static string None()
    {
        ZRDebuger.LogError("找不到随机名字");
        return "";
    }
}
