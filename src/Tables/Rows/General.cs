namespace Tables;

/// <summary>The game's constants: a table of one row.</summary>
[Table("general", List = "npGeneralMap")]
public sealed partial class GeneralRefObj
{
    public const long Id = 1000;

    /// <summary>The server has the same; a difference is told to the player.</summary>
    public string refdata_version = "";
    public long max_name_length;
    public long min_name_length;

    /// <summary>The frame of those who have none.</summary>
    [Ref("player_icon_bgk")] public long default_player_icon_bgk;
    public PlayerPropertyModifier player_property = new();

    /// <summary>Letters a second.</summary>
    public float hero_dialogue_show_speed;
    public int unlock_consort_pos_consort_lvl;
    public CommonItem energy_item = new();
    public long consort_invite_cost_limit;
    public GSpriteIndex levy_gold_default_icon = new();
    public GSpriteIndex levy_food_default_icon = new();
    public GSpriteIndex levy_soldier_default_icon = new();
    public CommonItem levy_resume_item = new();
    public CommonCostItem chapter_relive_item = new();
    public int chapter_relive_max_num;
    public int chapter_free_max;
    [Ref("actor")] public long chapter_boss_battle_soldier_actor_id;
    [Ref("actor")] public long chapter_boss_battle_hero_actor_id;
    public CommonItem bazaar_restore_energy_item = new();
    public CommonItem bazaar_restore_luck_item = new();

    /// <summary>The seats that a purchase reaches, and its crystals: "3:100;4:200".</summary>
    public string child_seat_add = "";
    public int child_name_chg_cost;
    public int child_name_limit = 11;

    /// <summary>Seats from which all children are looked after at once.</summary>
    public int child_akey_action_require;
    public long tribe_manage_max_cost = 1000;
    public int tribe_max_buy_slot_times = 5;
    public CommonItem tribe_resotre_item = new();
    public CommonItem recover_vitality_item = new();
    public CommonCostItem adult_refresh_fall_allance_cost = new();
    public int train_max_slot_num = 10;
    public CommonItem arena_attack_item = new();
    public CommonItem arena_challenge_item = new();
    public CommonItem arena_revenge_item = new();
    public CommonItem arena_hunt_down_item = new();
    public int arena_max_free_attack_time;

    /// <summary>The heroes divided by this are the attacks that can be paid.</summary>
    public int arena_max_item_attack_factor = 4;
    public int arena_attack_min_lv;
    public int arena_revenge_need_kill;
    public long child_event_income_max;
    public long child_event_income_min;
    public CommonItem chg_name_cost = new();
    public int alliance_group_send_msg_Limit;
    public CommonCostItem alliance_creat_consumption = new();

    /// <summary>In hundredths.</summary>
    public int alliance_quit_cost;

    /// <summary>Days without its leader after which an alliance gets another.</summary>
    public long auto_transfer_days;
    public CommonCostItem alliance_change_flag_cost = new();
    public CommonCostItem alliance_change_name_cost = new();
    public long alliance_be_transferred_need_days;
    public int alliance_name_min_limit;
    public int alliance_name_max_limit;
    public int alliance_password_min_limit;
    public int alliance_password_max_limit;

    /// <summary>What is kept of it, in hundredths of a percent.</summary>
    public int adult_cancel_propose_cost_per = 8000;
    public long alliance_edit_info_count = 5;
    public CommonCostItem alliance_edit_info_cost = new();
    public int alliance_attack_count = 3;
    public CommonCostItem hunting_pet_rename_cost = new();
    public int hunting_boss_hero_count;
    public int hunting_boss_hero_attack_count;
    public CommonCostItem hunting_boss_hero_recover_cost = new();
    public int hunting_world_boss_hero_attack_count;
    public CommonCostItem hunting_world_boss_hero_recover_cost = new();
    [Ref("reward")] public long invite_accept_reward = 5;
    [Ref("simp_unlock")] public long chat_server_unlock_id = 4;
    [Ref("simp_unlock")] public long chat_all_server_unlock_id = 6;
    [Ref("simp_unlock")] public long chat_alliance_unlock_id;
    [Ref("simp_unlock")] public long chat_private_unlock_id = 3;

    /// <summary>Seconds between two messages.</summary>
    public int chat_msg_send_cd;
    public int chat_private_msg_send_cd;
    public int chat_share_msg_send_cd;
    public int chat_content_limit = 100;
    public int chat_max_save_server_msg_count;
    public int chat_max_save_alliance_msg_count;
    public int chat_max_save_all_server_msg_count;

    /// <summary>Seconds; where more lie between two messages, the chat shows the time there.</summary>
    public int chat_show_msg_time_space;
    public int chat_private_max_player_count = 30;
    public int chat_private_max_msg_count_per_player = 100;
    public long alliance_attack_hero_count_limit = 3;

    /// <summary>In seconds.</summary>
    public long alliance_trigger_explore_event_cd;
    public CommonCostItem alliance_refresh_explore_back_team_cost = new();
    public GActorIndex make_face_td_show_stage = new();
    public GActorIndex consort_sleep_td_show_stage = new();
    public CommonCostItem alliance_explore_hero_dispatch_cost = new();
    public CommonCostItem alliance_explore_attack_cost_item = new();

    /// <summary>Kinds of items whose gain is announced.</summary>
    public List<EItemType> show_itemtype_list = [];
    public long levy_resume_item_count;

    /// <summary>Languages that can be chosen.</summary>
    public List<EZRLanguage> show_lang_list = [];
    public long shield_max_num;
    [Ref("reward")] public long bind_reward_id;
    public CommonItem add_affair_item = new();
    public int affair_decree_max_num;
    public int common_batch_buy_limit = 5;
    public int common_batch_use_limit = 5;
    public long max_pet_name_length;
    public long min_pet_name_length;
    public CommonItem bazaar_appoint_visit_cost_item = new();
    public int dinner_marriage_player_refresh_cd = 120;
    public int blacklist_max_num = 500;

    /// <summary>Letters.</summary>
    public int friend_recetly_chat_max_num = 50;
    [Ref("activity_main")] public long dinner_activity_main_id;
    [Ref("comm_shop")] public long dinner_store_id;
    [Ref("comm_shop")] public long alliance_store_id = 2;
    [Text] public List<string> dinner_wine_game_bubbling_list = [];
    public int hunting_box_daily_count;
    [Ref("sfx")] public long tribe_building_build_sfx_id;
    [Ref("sfx")] public long tribe_building_levelup_sfx_id;

    /// <summary>In hundredths of a percent.</summary>
    public long hunting_pet_restrain = 500;
    public int quests_per_stage_num = 10;
    public int dinner_gem_join_limit;
    [Ref("simp_unlock")] public long dinner_unlock_id;
    public int hero_roll_log_limit;
    [Text] public List<string> drawcard_bubbling_list = [];
    [Text] public List<string> drawcard_start_hero_bubbling_list = [];
    public int wine_roll_max = 10;

    /// <summary>In percent.</summary>
    public int tribe_levy_product_per;
    public int other_player_setting_limit_chars = 200;
    [Text] public List<string> drawcard_get_hero_bubbling_list = [];
    public CommonCostItem consort_change_call_name_cost = new();
    public int arena_multiple_challenge_grade = 3;

    /// <summary>So many seconds before the end of a season, a player can no longer pay for several challenges at once.</summary>
    public int arena_settlement_before_seconds = 7200;
    [Text] public List<string> consort_marry_bubbling_list = [];

    /// <summary>In milliseconds.</summary>
    public int dialogue_animation_crossfade_time;
    [Ref("sfx")] public long arena_drink_cure_sfx_id;

    /// <summary>Writes large numbers as in "1.5M".</summary>
    public bool large_num_abbr_debug = true;
    [Ref("simp_unlock")] public long ceremony_simple_unlock_id = 1;

    /// <summary>Stage dialogues wait for a touch.</summary>
    public bool stage_thing_click_play;
    public int hero_talent_level_init;
    [Ref("comm_shop")] public long visit_score_store_id;
    [Ref("comm_shop")] public long visit_coin_store_id;
    public int visit_slot_max_num = 5;

    /// <summary>Of the price table.</summary>
    [Ref("times_price", By = "type_id")] public int visit_meet_price_type = 4;
    public int visit_retore_energy_item_add = 10;
    public int visit_multi_op_times = 10;
    public int cy_activity_consort_count;
    public int cy_activity_end_crystal_cost = 60;
    public int cy_experience_per_max = 4;
    public CommonCostItem cy_activity_roll_cost = new();
    public int cy_activity_quality_rare = 3;
    public int consort_call_name_min_length = 3;
    public int consort_call_name_max_length = 14;
    public GSpriteIndex cy_consort_x1 = new();
    public GSpriteIndex cy_consort_x2 = new();
    public GSpriteIndex cy_consort_x3 = new();
    public GSpriteIndex cy_consort_x4 = new();
    public GSpriteIndex cy_consort_x5 = new();
    [Ref("comm_shop")] public long draw_card_coin_store_id;
    public int dinner_other_messager_max = 6;
    public List<EItemType> honor_list_show_order = [];
    public int tribe_levy_product_round_time;
    public int tribe_levy_product_value_time;
    [Ref("bag_item")] public long cy_activity_end_bag_item_id = 3002;

    /// <summary>Seconds that one item saves.</summary>
    public int cy_activity_end_secs = 1800;
    [Text] public List<string> tribe_undispatch_hero_bubbling_list = [];
    public EQualityType draw_card_show_quality;
    [Ref("hero")] public long affair_default_npc_id = 101;
    public PlayerConditionGroupObj visit_match_maker_condition = new();
    [Ref("php_goods")] public long growth_fund_php_goods_id;

    /// <summary>Seconds after which a player who returns has to log in; at least half an hour.</summary>
    public long offline_max_time = 3600;

    public long _refId => Id;
}
