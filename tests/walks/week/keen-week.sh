#!/usr/bin/env bash
# A keen player's first week: four visits a day, without any gift from the realm. Prints the player's diary.
# It measures the pace of the tables; no test runs it. The arguments go to ./play, such as --data DIR.
set -euo pipefail

begin='
realm dice 7
realm time 0:00
click dev_win_login_way/btnVisitor
click dev_win_login/userName
type Lin
click dev_win_login/passWord
type moon-gate-7
click dev_win_login/passWordAgain
type moon-gate-7
click dev_win_login/registerBtn
click win_intro_story_play/btnSkip
click win_make_face_set_name/nameInput
key Control+A
type Lin
click win_make_face_set_name/btnEnter
within 90 wait guide_welcome/monoSpeaker
obey roads
drag roads/ROAD_1 roads/seal
obey end
home'

quests='
reach win_quests_govern_entrance/btnQuests
all win_quests_power_main/btnPlotReceive 1
home
reach win_quests_govern_entrance/btnQuests
all win_quests_power_main/monoContainer/[0]/btnGet
all win_quests_power_main/btnStageReward 1
home
reach win_main_underbar/btnQuests
all quests_page_main/btnGetReward
reach win_quests_main/DAILY_QUESTS
all quests_page_daily/monoQuestsItemGrid/[0]/btnGetReward 12
all quests_page_daily/monoRewardSlider/btnBox 1
home'

levy='
building TRIBE
all win_tribe_levy_chapter_main/btnGetLevy 1
home'

heroes=$(for hero in 0 1 2 3 4; do echo "
reach win_main_underbar/btnHero
all hero_list_page_owned/monoHeroGrid/[$hero] 1
all hero_page_detail/btnUp 10
home"; done)

affairs='
building INSIDE_CITY
frames 60
all win_inside_city/btnAffairNPC 1
frames 60
all win_inside_city/btnAffairHandle 1
frames 60
all win_decree_result 1
home'

villages='
building CHAPTER
camp 1
all win_tribe_levy_detail_main/tgeTenHit 1
all win_tribe_levy_detail_main/btnUp 3
home
building TRAINING_COURSE
all place1/btnFinish 1
all place1/btnAddHero 1
all win_hero_training_select_hero/btnConfirm 1
home'

campaign='
building CHAPTER
camp front
all win_chapter_attack/btnFight 1
all win_battle_lose_army/monoUseItemPart/btnJump 1
all win_useitem_notenough/btnUse
all win_useitem_notenough/btnClose 1
all win_army_battle/btnOneKeyPush 1
all win_battle_one_key_push/btnConfirm 1
all win_battle_one_key_push_result/btnClose 1
frames 300
all win_battle_lose_boss/btnClose 1
frames 300
all win_battle_lose_boss/btnClose 1
home'

morning='
building SIGN
all win_sign_in/btnClickSign 1
home
reach win_main_underbar/btnStore
all win_store_main/ITEM_STORE 1
all store_page_items/monoStoreItemGrid/[6]/btnBuy 1
home
building HERO_DRAW_CARD
all win_draw_card_main_match/btnGoLowMatch 1
all win_draw_card_low_match/btnRollTen 1
home
building HAREM
all win_consort_main/btnList 1
all win_consort_preview/btnRandomVisit 1
all win_consort_sleep/btnReturn 1
home
building ALLIANCE
all win_alliance/btnRandomJoin 1
all mes_two_btn/rightBtn 1
home'

{
    echo "$begin"
    for day in ${DAYS:-1 2 3 4 5 6 7}; do
        for hour in 8 12 17 22; do
            echo "realm time $hour:00"
            [ $hour != 8 ] || echo "$morning"
            echo "$levy$quests$villages$heroes$affairs$campaign$quests"
            echo diary
        done
    done
} | "$(dirname "${BASH_SOURCE[0]}")/../../../play" --headless --tutorial --drive - "$@"
