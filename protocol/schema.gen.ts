// Generated from game.proto by generate.ts.
export const schema = `
DecorateCave id decorateItem
C2s_Buy_Decorate_Item id
C2s_Rsp_Buy_Decorate_Item result id
C2s_Replace_Decorate_Item caveId decorateId
C2s_Rsp_Replace_Decorate_Item result caveInfo.DecorateCave
Farm_Store landId change_store*.Goods update_store*.Goods
Production_line recipe_id order_num complete hammer_time hammer_duration duration start_time update_time
Factory setting* capacity lines*.Production_line ads_day_times
C2s_Get_factory
C2s_Rsp_Get_factory factory.Factory
C2s_Set_factory setting*
C2s_Rsp_Set_factory result factory.Factory store*.Farm_Store
C2s_Npc_factory store*.Farm_Store
C2s_Rsp_Npc_factory result factory.Factory store*.Farm_Store
S2c_Sync_factory factory.Factory change_goods*.Goods
C2s_Use_fac_hammer index type trans_id$
C2s_Rsp_Use_fac_hammer result factory.Factory
ActExchange id itemId available
Activity id type subtype enable location begintime endtime excStart excEnd complete? exchange*.ActExchange ENname$ ENdesc$
C2s_Rsp_Heartbeat time
C2s_Heartbeat
C2s_Rsp_Get_self_info android_pay_switch? ios_pay_switch? db_info.Db_info
C2s_Get_self_info
C2s_Send_ip
C2s_Send_channel
C2s_Rsp_Mails mails*.Mail
C2s_Mails
C2s_Read_mail mail_id
C2s_Rsp_Read_mail result mail_id
C2s_Receive_mail mail_id
C2s_Rsp_Receive_mail result mail_id
C2s_Share_today_ok
C2s_Rsp_Share_today_ok
C2s_Dailytask
C2s_Rsp_Dailytask daily_task.DailyTask
C2s_Receive_dailytask_reward task_id progress_index ad_plus? trans_id$
C2s_Rsp_Receive_dailytask_reward result daily_task.DailyTask rewards*.Goods
S2c_Dailytask_update task_infos*.DailyTaskItem
Horse_Lamp
C2s_Rsp_Horse_lamp
C2s_Horse_lamp
C2s_Receive_all_mail
C2s_Rsp_Receive_all_mail
C2s_Deletemail
C2s_Rsp_Deletemail
C2s_Delete_all_mail
C2s_Rsp_Delete_all_mail
MonthCard
LuckyCatAward
C2s_Connect_check
C2s_Rsp_Connect_check
C2s_Set_sex
C2s_Rsp_Set_sex
C2s_Filter_sensitive_words
C2s_Rsp_Filter_sensitive_words
C2s_Get_other_info
C2s_Rsp_Get_other_info
C2s_Rsp_Change_half_photo
C2s_Change_half_photo
C2s_Get_phone_info
C2s_Change_nickname_headimgurl nickname$ headurl$ changeType
C2s_Rsp_Change_nickname_headimgurl result nickname$ headurl$
C2s_Begin_look_ad
C2s_Video_ad_report scene_name$ trans_id$
C2s_Rsp_Video_ad_report result scene_name$
S2c_Video_ad_report_1
C2s_Rsp_Get_channel
C2s_Get_channel
C2s_Rsp_Get_activity_list list*.Activity
C2s_Get_activity_list
S2c_Activity_state_update op activity.Activity
S2c_Byebye
S2c_Rsp_Byebye
S2c_Update_personal
S2c_Reconnect_end
S2c_Server_shutdown
S2c_Server_notice what$ num atOnce? effects
S2c_Have_new_mail
S2c_Time_down online_time
S2c_Task_done
S2c_Sync_forbid
S2c_Change_half_photo_s
S2c_Receive_dailytask_reward
C2s_GM_gold
C2s_Rsp_GM_gold
C2s_GM_pay
C2s_Rsp_GM_pay
C2s_Rsp_Get_server_time
C2s_Get_server_time
C2s_Get_bag_info
C2s_Rsp_Get_bag_info bag_info*.Goods
C2s_Use_goods good.Goods
C2s_Rsp_Use_goods id trans_id$ result
C2s_Add_goods goods*.Goods
C2s_Rsp_Add_goods result
S2c_Sync_goods goods_list*.Goods
C2s_Get_Map_OutDoor_info
C2s_Rsp_Get_Map_OutDoor_info landAreaInfos*.LandAreaInfo
C2s_Map_Unlock_Block landId id
C2s_Rsp_Map_Unlock_Block result=2 landId=1 id=-1
C2s_Plant_seed landId blockId seedId overlay?
C2s_Rsp_Plant_seed result msg$ blockInfo.MassifBlock landId=1 overlay?
C2s_Harvest_product landId blockId
C2s_Rsp_Harvest_product result msg$ landId blockInfo.MassifBlock update_store*.Goods
C2s_Harvest_product_npc landId
C2s_Rsp_Harvest_product_npc result msg$ landId blockInfos*.MassifBlock store*.Goods
C2s_Reset_block landId blockId
C2s_Rsp_Reset_block result msg$ landId blockInfo.MassifBlock
C2s_Set_area_npc landId role_ids*
C2s_Rsp_Set_area_npc result msg$ landArea.LandAreaInfo staff*.StaffInfo
C2s_Send_product landId b_atuo?
C2s_Rsp_Send_product result msg$ store*.Goods landId
S2c_Sync_Currency currency_type update_value change_value
S2c_Notice_offline_reward
C2s_Get_Piggy_reward redouble? trans_id$
C2s_Rsp_Get_Piggy_reward gold redouble? result
Guest_Collection guest_id status
C2s_guest_collection
C2s_Rsp_guest_collection guest_infos*.Guest_Collection
C2s_guest_collection_update guest_info.Guest_Collection
C2s_Rsp_guest_collection_update result guest_info.Guest_Collection
C2s_Lottery_Start type mul trans_id$
C2s_Rsp_Lottery_Start result reward*.LotteryInfo type daily_time.DailyTimes lottery5_times lottery5_used_times need_confirm?
C2s_Lottery_Confirm ad_plus? trans_id$
C2s_Rsp_Lottery_Confirm result reward*.LotteryInfo
Task_Info taskId num targetCount status
C2s_Task_Get_Info
C2s_Rsp_Task_Get_Info mainTaskGroupId task_infos*.Task_Info
C2s_Task_reward taskId ad_plus? trans_id$
C2s_Rsp_Task_reward result mainTaskGroupId
C2s_Task_submit targetType value
C2s_Rsp_Task_submit
S2c_Task_Update mainTaskGroupId task_infos*.Task_Info
C2s_Fin_Guide guide_id value
C2s_Rsp_Fin_Guide
MiniGameInfo
C2s_Get_MiniGame_Times
C2s_Rsp_Get_MiniGame_Times
C2s_MiniGame_Start
C2s_Rsp_MiniGame_Start
C2s_MiniGame_Merge2_Result
C2s_Rsp_MiniGame_Merge2_Result
C2s_MiniGame_Match3_Result
C2s_Rsp_MiniGame_Match3_Result
C2s_Use_exp_card tid target_id num
C2s_Rsp_Use_exp_card result target_id target_exp
C2s_Store_buy mall_id trans_id$
C2s_Rsp_Store_buy result good*.Goods vip_ad_free msg$
S2c_Sync_store_back result mall_id vip_ad_free good*.Goods msg$
C2s_Mall_data
C2s_Rsp_Mall_data data*.Mall_Data
S2c_Sync_mall_data_item
Rank_Data rank nickname$ headimgurl$ value1 value2
C2s_Get_rank rank_name$
C2s_Rsp_Get_rank my_data.Rank_Data rank_datas*.Rank_Data
C2s_Get_DailyRank rank_name$
C2s_Rsp_Get_DailyRank rank_data_all*.Rank_Data rank_data_daily*.Rank_Data my_data_all.Rank_Data my_data_daily.Rank_Data
C2s_Jump_task task_group
C2s_Rsp_Jump_task mainTaskGroupId task_infos*.Task_Info
C2s_Upgrade_seed seed_id type
C2s_Rsp_Upgrade_seed result seed.Goods
C2s_purchase_order mall_id plat$
C2s_Rsp_purchase_order result mall_id out_trade_no$
C2s_google_pay_back mall_id out_trade_no$ purchaseToken$
C2s_Rsp_google_pay_back result purchaseToken$
C2s_sdk_pay_back mall_id channel$ userId$ amount productId$ serialId$ amount_code$ deviceId$
C2s_Rsp_sdk_pay_back result serialId$
C2s_pay_write_off mall_id out_trade_no$ purchaseToken$
C2s_Rsp_pay_write_off result purchaseToken$
Achievement_Data id target num status
C2s_Get_achievement
C2s_Rsp_Get_achievement datas*.Achievement_Data
C2s_Achievement_reward id ad? trans_id$
C2s_Rsp_Achievement_reward result update_data.Achievement_Data rewards*.Goods
S2c_Sync_achievement update_datas*.Achievement_Data
C2s_Get_Server_Conf
C2s_Rsp_Get_Server_Conf stars_available$ mini_game_port
C2s_Use_gift_code code$
C2s_Rsp_Use_gift_code result code$ mul_type? rewards*.Goods msg$
DailyTimes id available max_num
C2s_Get_daily_times
C2s_Rsp_Get_daily_times daily_times*.DailyTimes weekly_times*.DailyTimes
C2s_Get_drumstick_day ad? trans_id$
C2s_Rsp_Get_drumstick_day result reward.Goods daily_times.DailyTimes
C2s_Get_Ad_Weekly
C2s_Rsp_Get_Ad_Weekly count status* next_time lottery5_times lottery5_used_times
C2s_Ad_Weekly_reward id
C2s_Rsp_Ad_Weekly_reward result status*
C2s_Kobu_money_info
C2s_Rsp_Kobu_money_info last_time good.Goods available
C2s_Reward_kobu_money trans_id$
C2s_Rsp_Reward_kobu_money result last_time good.Goods available
C2s_Guest_speed trans_id$
C2s_Rsp_Guest_speed result daily_time.DailyTimes
C2s_Get_StarLevel_Reward level
C2s_Rsp_Get_StarLevel_Reward result rewards*.Goods
Package type session req?
Goods id num pLv tLv
Playinfo
NewPTask
Db_info id nickname$ headurl$ gold diamond stars brush sex city$ region$ country$ realage realname$ rn_status=3 guide_info* offline_time login_time regist_time vip_ad_free star_level
Mall_Data id today_available today_buyc last_buy_time extra_value
Mail id mail_stype start_time content$ content_en$ have_read? received? attachment*.Goods
DailyTaskItem id num status
DailyTask daily_task_items*.DailyTaskItem progress_value progress_status*
Month_card_data
MassifBlock id seedType isUnlock? blockType startTm endTm cropid
RoleSkill
Role
CD
LandAreaInfo id role_ids* store*.Goods blocks*.MassifBlock landAreaType
LotteryInfo gid count duplicate?
RoomCave id level used clean cur_tid npcId*
GuestInfo id hid$
StaffSkill buffId value_1% value_2% value_3%
StaffInfo tid state getTime skillLevel skillPrograss reSkill.StaffSkill
StaffSkillPro tid skillPrograss
orderInfo hid$ guestInfId guests*.GuestInfo menuId new_guestIds* orderTime
buffetMenu
MutualaidData gold_award menus_show* times*
C2s_Get_Staff_Info
C2s_Rsp_Get_Staff_Info stars roomData*.RoomCave decorates* decorateData*.DecorateCave staffs*.StaffInfo menus* recommen_menus* buffet_menu* piggy_bank mutualai.MutualaidData
C2s_Get_Order_Line len default_flag?
C2s_Rsp_Get_Order_Line orders*.orderInfo
C2s_Guest_Take_Order hid$ menuId pos_id orderTimer
C2s_Rsp_Guest_Take_Order result msg$
C2s_Guest_Order_Over hid$ menuId pos_id state cookerIds* cookingBenchs* staff_run
C2s_Rsp_Guest_Order_Over result hid$ final_price items*.Goods critical? desk_data.RoomCave piggy_bank
C2s_unlock_facility facility_id
C2s_Rsp_unlock_facility result roomData*.RoomCave facility_id
C2s_unlock_menu menuId
C2s_Rsp_unlock_menu result menuId
C2s_clean_desk pos_id staffId
C2s_Rsp_clean_desk result desk.RoomCave staffId gold
C2s_set_facility_show pos_ids* cur_tids*
C2s_Rsp_set_facility_show result desks*.RoomCave
C2s_Test_add_star
C2s_Rsp_Test_add_star
C2s_Test_guest_over_order
C2s_Rsp_Test_guest_over_order
C2s_Hire_Staff staffId
C2s_Rsp_Hire_Staff
S2c_Sync_hire_staff staff.StaffInfo
C2s_Staff_To_Work staffId posId posIndex
C2s_Rsp_Staff_To_Work roomData.RoomCave staff*.StaffInfo result
C2s_Staff_Level_Up staffId
C2s_Rsp_Staff_Level_Up result staff.StaffInfo
C2s_Staff_Skill_ProUp skillPros*.StaffSkillPro
C2s_Rsp_Staff_Skill_ProUp staff*.StaffInfo result
C2s_Test_staff_skill staffId
C2s_Rsp_Test_staff_skill
C2s_Set_buffet_menu_show index menuId
C2s_Rsp_Set_buffet_menu_show result menus_show*
C2s_Reset_help_buffet_menu index
C2s_Rsp_Reset_help_buffet_menu
C2s_Help_buffet_menu other_menus_pool* index help_index trans_id$
C2s_Rsp_Help_buffet_menu result menus_show* other_menus*
C2s_Set_help_buffet_menu index menuId
C2s_Rsp_Set_help_buffet_menu result menus_show*
S2c_Show_mutualaid
C2s_Get_mutual_aid
C2s_Rsp_Get_mutual_aid result
C2s_Guest_play hid$ guest.GuestInfo play_id
C2s_Rsp_Guest_play result play_id guest_hid$ change_gold
C2s_Guest_Watch hid$ guest.GuestInfo
C2s_Rsp_Guest_Watch result guest_hid$ good.Goods
C2s_Guest_Drink hid$ guest.GuestInfo drink_id cookerIds* staff_id
C2s_Rsp_Guest_Drink result guest_hid$ change_gold
C2s_Pickup_durmsticks type num
C2s_Rsp_Pickup_durmsticks
Ledger days online_time guest_num gold_num stars_num
C2s_Get_Ledger
C2s_Rsp_Get_Ledger ledger_yestoday.Ledger ledger_today.Ledger last_login_time last_logout_time
ResearchMenu id num counts* products* states*
C2s_Get_Research_info
C2s_Rsp_Get_Research_info infos*.ResearchMenu
C2s_Get_research_matrial_info id index trans_id$
C2s_Rsp_Get_research_matrial_info result menu.ResearchMenu
C2s_Research_menu menuId products*
C2s_Rsp_Research_menu result menu.ResearchMenu del_menuIds* menuId good.Goods
C2s_Set_Recommend_Menu action id
C2s_Rsp_Set_Recommend_Menu recommen_menus* result
C2s_Exchange_Research_menu menuIds*
C2s_Rsp_Exchange_Research_menu result menuIds* good.Goods
C2s_Buy_Research_menu menuId
C2s_Rsp_Buy_Research_menu result menu.ResearchMenu
Seven_Sign_Award
C2s_Rsp_Seven_sign_data day status* day_time
C2s_Seven_sign_data
C2s_Seven_sign ad_plus? supplement_day trans_id$
C2s_Rsp_Seven_sign result status* goods*.Goods
C2s_Get_Activity_fc
C2s_Rsp_Get_Activity_fc day_time status_get status_enable
C2s_Reward_Activity_fc day type
C2s_Rsp_Reward_Activity_fc result status_get status_enable goods*.Goods
C2s_Exchange_activity_item id subtype mul
C2s_Rsp_Exchange_activity_item result subtype exchange*.ActExchange goods*.Goods
TraderChangeItem id items_get*.Goods items_pay*.Goods exchange? ad?
C2s_Get_Trader_Info
C2s_Rsp_Get_Trader_Info startTimer endTimer nextTimer change_items*.TraderChangeItem
C2s_Buy_Trader_Id id ad? trans_id$
C2s_Rsp_Buy_Trader_Id result change_item.TraderChangeItem`;
