#!/usr/bin/env bash
# A keen player's first week: four visits a day, without any gift from the realm. Prints the player's diary.
# It measures the pace of the tables; no test runs it. The arguments go to ./play, such as --data DIR. DAYS="$(seq 30)" plays a month.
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
home
reach btnSpread'

quests='
reach win_quests_govern_entrance/btnQuests
all win_quests_power_main/btnPlotReceive 1
home
reach win_quests_govern_entrance/btnQuests
all win_quests_power_main/btnGet
all win_quests_power_main/btnStageReward 1
home
reach win_main_underbar/btnQuests
all quests_page_main/btnGetReward
all win_quests_main/DAILY_QUESTS 1
all quests_page_daily/btnGetReward
all quests_page_daily/monoRewardSlider/goCanReceive
all win_quests_main/ACHIEVEMENT 1
all quests_page_achievement/btnGetReward
all quests_page_achievement/btnRecieve
home'

levy='
building TRIBE
all win_tribe_levy_chapter_main/btnGetLevy 1
home'

# Gold buys most at the lowest levels, whose heroes stand at the end of the list. So all get on a little, several times.
heroes=$(for hero in {11..0} {11..0} {11..0}; do echo "
reach win_main_underbar/btnHero
click monoHeroSort/btnSelect
click monoHeroSort/LEVEL
click monoHeroSort/btnSelect
wheel -40 hero_list_page_owned/monoHeroGrid
all hero_list_page_owned/monoHeroGrid/[$hero] 1
all hero_page_detail/btnUp 3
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

villages=$(for village in 1 2 3 4 5; do echo "
building CHAPTER
camp $village
all win_tribe_levy_detail_main/btnClick 1
all win_tribe_levy_dispatch_hero/monoHeroGrid/[$village] 1
all win_tribe_levy_dispatch_hero/btnConfirm 1
home
building CHAPTER
camp $village
all win_tribe_levy_detail_main/btnUp 8
home"; done)

consorts='
building HAREM
all win_consort_main/btnList 1
frames 100
all win_consort_preview/btnRandomVisit 1
all win_consort_invitation_tip/btnConfirm 1
all win_consort_sleep/btnReturn 1
home'

training='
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

# Jade goes into the books that raise a hero, and some of the rest into gold. What lies in the bag is used or given away.
shopping='
reach win_main_underbar/btnStore
reach win_store_main/ITEM_STORE
all store_page_items/monoStoreItemGrid/[6]/btnBuy 1
all store_page_items/monoStoreItemGrid/[5]/btnBuy 10
home
reach btnExchange
all back/btnTrade 5
home
reach win_main_underbar/btnBag'$(for item in {19..0}; do echo "
all bag_page_items/itemGrid/[$item] 1
all btnUse"; done)'
home'

# Seals are combined from tablets, so that a hero can be promoted; and heroes gain stars.
promotions=$(for recipe in {0..3}; do echo "
reach win_main_underbar/btnBag
reach win_bag/COMBINE
all bag_page_combine/itemGrid/[$recipe] 1
all btnCombine 2
home"; done; for hero in {0..4}; do echo "
reach win_main_underbar/btnHero
all hero_list_page_owned/monoHeroGrid/[$hero] 1
all hero_page_detail/btnTitle 1
all win_hero_title_up_confirm/btnTitleUp 1
home
reach win_main_underbar/btnHero
all hero_list_page_owned/monoHeroGrid/[$hero] 1
all win_hero_info/btnUpStar 1
all win_hero_star/btnUp 1
home"; done)

week='
reach btnSevenDay
all win_activity_Seven_day/monoQuestItemContainer/btnGetReward 9
home'

morning='
building SIGN
all win_sign_in/btnClickSign 1
home
building RANK
all win_ranking/btnSelfRanking 1
all win_ranking_list_self_sub_win/btnWorship 1
home
building HERO_DRAW_CARD
all win_draw_card_main_match/btnGoLowMatch 1
all win_draw_card_low_match/btnRollTen 1
home
building ALLIANCE
all win_alliance/btnRandomJoin 1
all mes_two_btn/rightBtn 1
all win_alliance_main/FETE 1
all win_alliance_fete/btnFeteOblation 1
all win_alliance_fete_oblation/monoAllianceFeteOblationContainer/[1]/btnItem 1
home'

{
    echo "$begin"
    for day in ${DAYS:-1 2 3 4 5 6 7}; do
        for hour in 8 12 17 22; do
            echo "realm time $hour:00"
            [ $hour != 8 ] || echo "$morning$villages"
            # The rewards of the first week are over then, and the campaign is all but won.
            [ $day -lt 8 ] || week='' campaign=''
            [ $hour != 8 ] || echo "$week"
            echo "$levy$quests$consorts$training"
            [ $hour != 22 ] || echo "$shopping$promotions"
            echo "$heroes$affairs$campaign$campaign$quests"
            echo diary
        done
    done
} | "$(dirname "${BASH_SOURCE[0]}")/../../../play" --headless --tutorial --drive - "$@"
