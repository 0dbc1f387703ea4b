/*
 * Numbers the languages from NONE at 0 to IT_IT at 13.
 */
namespace Protocol;

public enum EZRLanguage
{
    NONE, EN_US, ZH_CN, ZH_TW, RU_RU, KO_KR, JA_JP, AR_AR, TR_TR, DE_DE, FR_FR, ES_ES, PT_PT, IT_IT,
}
