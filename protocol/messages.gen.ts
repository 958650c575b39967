// Generated from game.proto by generate.ts.

export interface DecorateCave {
  id: number;
  decorateItem: number;
}

/**
 * The request names the item and nothing else: no price or amount, so the cost has to be known to
 * whoever handles it.
 */
export interface C2s_Buy_Decorate_Item {
  id: number;
}

/**
 * The id comes back beside the result, so the reader can tell which purchase this answers without
 * keeping the request.
 */
export interface C2s_Rsp_Buy_Decorate_Item {
  result: number;
  id: number;
}

export interface C2s_Replace_Decorate_Item {
  caveId: number;
  decorateId: number;
}

export interface C2s_Rsp_Replace_Decorate_Item {
  result: number;
  /**
   * A nested message can be absent, which the type shows as null. Test it before reading, also
   * when result looks good. Lists in these types are not nullable and use an empty array instead.
   */
  caveInfo: DecorateCave | null;
}

/**
 * One shape serves both directions. A request fills change_store with amounts to take, an answer
 * fills update_store with what is left. Neither field is optional, so the list that does not apply
 * still has to be there, for example as an empty array.
 */
export interface Farm_Store {
  /**
   * The land number, the same 1 to 4 that LandAreaInfo.id holds.
   */
  landId: number;
  /** asked: taken from the land's warehouse */
  change_store: Goods[];
  /** answered: new totals, 0 removes */
  update_store: Goods[];
}

/**
 * Two speeds stand side by side: until hammer_time an item takes hammer_duration seconds,
 * afterwards duration. With 20 and 60, a minute gives three items during the speed-up and one
 * after it, so a span that crosses hammer_time has to be split there.
 */
export interface Production_line {
  /** the product made */
  recipe_id: number;
  /** items queued */
  order_num: number;
  /** items finished */
  complete: number;
  /** end of the speed-up */
  hammer_time: number;
  /** seconds per item while sped up */
  hammer_duration: number;
  /** seconds per item */
  duration: number;
  start_time: number;
  update_time: number;
}

/**
 * The full state of the factory. Its answers and S2c_Sync_factory carry this whole record and not
 * single changes, so a reader can replace its copy.
 */
export interface Factory {
  /** products chosen */
  setting: number[];
  /** most material per trip, 0 means 50 */
  capacity: number;
  /**
   * The position in this list identifies the line. C2s_Use_fac_hammer counts from 1, so its index
   * 2 means lines[1]; reordering the list would send a speed-up to the wrong line.
   */
  lines: Production_line[];
  /** video speed-ups left today */
  ads_day_times: number;
}

/**
 * A message without fields. TypeScript accepts nearly any object for an empty interface, so the
 * compiler will not notice when another message is passed here by mistake.
 */
export interface C2s_Get_factory {}

export interface C2s_Rsp_Get_factory {
  factory: Factory | null;
}

export interface C2s_Set_factory {
  /**
   * The list of chosen products as a whole. There is no field for adding or removing a single one.
   */
  setting: number[];
}

export interface C2s_Rsp_Set_factory {
  result: number;
  factory: Factory | null;
  /**
   * One entry per land, since a Farm_Store holds a single landId and one change may touch several
   * warehouses.
   */
  store: Farm_Store[];
}

/**
 * Asks for material from the warehouses. The amounts go into change_store of the entry for their
 * land, and capacity in Factory limits how much one trip may bring.
 */
export interface C2s_Npc_factory {
  store: Farm_Store[];
}

/**
 * The warehouses come back as new totals in update_store. If a land held 12 of an item and 5 were
 * taken, the entry says 7; subtracting it from the old 12 would be wrong.
 */
export interface C2s_Rsp_Npc_factory {
  result: number;
  factory: Factory | null;
  store: Farm_Store[];
}

/**
 * Pushed without a request, so it can arrive at any moment, also between another factory request
 * and its answer. It has no result to test.
 */
export interface S2c_Sync_factory {
  factory: Factory | null;
  change_goods: Goods[];
}

/**
 * Speeds up one line. For example index 1 with type 2 means lines[0] paid with a video, which also
 * lowers the ads_day_times left in Factory.
 */
export interface C2s_Use_fac_hammer {
  /** production line, counted from 1 */
  index: number;
  /** 1 pays with hammers, 2 with a video */
  type: number;
  /**
   * The proof of the watched video, which matters when type is 2. The field is not optional, so a
   * payment with hammers still has to supply a string.
   */
  trans_id: string;
}

export interface C2s_Rsp_Use_fac_hammer {
  result: number;
  /**
   * The whole factory comes back, so the sped-up line and the remaining video speed-ups are
   * renewed together.
   */
  factory: Factory | null;
}

/**
 * One offer of an exchange activity. The list of them arrives in Activity.exchange and again in
 * C2s_Rsp_Exchange_activity_item after an exchange.
 */
export interface ActExchange {
  id: number;
  itemId: number;
  /** above 0: can be exchanged */
  available: number;
}

/**
 * One record for all kinds of activity, with type telling which fields matter: excStart and excEnd
 * belong to type 11, yet the other types have the fields too. Look at type before reading them.
 */
export interface Activity {
  id: number;
  /** 2 needs payments, 11 is an exchange */
  type: number;
  /** the kind of activity; kept by it */
  subtype: number;
  /** 0 closed, 1 open */
  enable: number;
  /** 1 mainland builds, 2 all others */
  location: number;
  /**
   * Start of the running time. When checking whether now lies between this and endtime, handle an
   * endtime of 0 first; a plain "now before endtime" would count an activity without end as over.
   */
  begintime: number;
  /** 0: no end */
  endtime: number;
  /** exchange window, for type 11 */
  excStart: number;
  /**
   * Closes the exchange window, which is held apart from begintime and endtime. The activity can
   * therefore be running while exchanging is not possible.
   */
  excEnd: number;
  /** the offer was bought */
  complete: boolean;
  exchange: ActExchange[];
  /** text keys */
  ENname: string;
  /**
   * Like ENname a key and not the text itself, so it must be looked up before it is shown.
   */
  ENdesc: string;
}

export interface C2s_Rsp_Heartbeat {
  /**
   * The time comes from the answering side; the heartbeat request has no field for one.
   */
  time: number;
}

export interface C2s_Heartbeat {}

export interface C2s_Rsp_Get_self_info {
  /**
   * Payment is switched per platform, so one of the two can be off while the other is on.
   */
  android_pay_switch: boolean;
  ios_pay_switch: boolean;
  db_info: Db_info | null;
}

export interface C2s_Get_self_info {}

export interface C2s_Send_ip {}

export interface C2s_Send_channel {}

/**
 * The mails arrive complete, with text and attachments inside. C2s_Read_mail therefore brings no
 * content back and just records that a mail was opened.
 */
export interface C2s_Rsp_Mails {
  mails: Mail[];
}

export interface C2s_Mails {}

/**
 * Reading and taking the gifts are separate steps with separate flags in Mail: this one concerns
 * have_read, C2s_Receive_mail concerns received.
 */
export interface C2s_Read_mail {
  mail_id: number;
}

export interface C2s_Rsp_Read_mail {
  result: number;
  mail_id: number;
}

export interface C2s_Receive_mail {
  mail_id: number;
}

/**
 * Names the mail but not the goods received. What was in it has to be taken from the attachment of
 * the Mail with this mail_id.
 */
export interface C2s_Rsp_Receive_mail {
  result: number;
  mail_id: number;
}

export interface C2s_Share_today_ok {}

export interface C2s_Rsp_Share_today_ok {}

export interface C2s_Dailytask {}

export interface C2s_Rsp_Dailytask {
  daily_task: DailyTask | null;
}

/**
 * Two kinds of claim share this request: a finished task by task_id, or a chest by progress_index.
 * Chests count from 1, so progress_index 2 belongs to the second entry of
 * DailyTask.progress_status.
 */
export interface C2s_Receive_dailytask_reward {
  task_id: number;
  /** a chest, 1 to 3, instead of a task */
  progress_index: number;
  /** doubled by a video */
  ad_plus: boolean;
  /**
   * Backs up ad_plus: the proof of the video that doubles the reward.
   */
  trans_id: string;
}

export interface C2s_Rsp_Receive_dailytask_reward {
  result: number;
  /**
   * The whole daily record and not just the claimed task, because a claim may also change the
   * points and the state of the chests.
   */
  daily_task: DailyTask | null;
  rewards: Goods[];
}

/**
 * Carries tasks without progress_value and progress_status. Merge it into the DailyTask held,
 * matching by id; replacing that record with this message would lose the chests.
 */
export interface S2c_Dailytask_update {
  task_infos: DailyTaskItem[];
}

export interface Horse_Lamp {}

export interface C2s_Rsp_Horse_lamp {}

export interface C2s_Horse_lamp {}

export interface C2s_Receive_all_mail {}

export interface C2s_Rsp_Receive_all_mail {}

export interface C2s_Deletemail {}

export interface C2s_Rsp_Deletemail {}

export interface C2s_Delete_all_mail {}

export interface C2s_Rsp_Delete_all_mail {}

/**
 * Declared without fields, but still listed in GameMessages so that its name resolves to a type
 * there. The same goes for the other empty records here.
 */
export interface MonthCard {}

export interface LuckyCatAward {}

export interface C2s_Connect_check {}

export interface C2s_Rsp_Connect_check {}

export interface C2s_Set_sex {}

export interface C2s_Rsp_Set_sex {}

export interface C2s_Filter_sensitive_words {}

export interface C2s_Rsp_Filter_sensitive_words {}

export interface C2s_Get_other_info {}

export interface C2s_Rsp_Get_other_info {}

export interface C2s_Rsp_Change_half_photo {}

export interface C2s_Change_half_photo {}

export interface C2s_Get_phone_info {}

/**
 * Name and head picture are changed through the same request. To change just the picture, leave
 * nickname empty and the old name stays.
 */
export interface C2s_Change_nickname_headimgurl {
  /** empty: unchanged */
  nickname: string;
  headurl: string;
  changeType: number;
}

export interface C2s_Rsp_Change_nickname_headimgurl {
  /** 3: the head picture was refused */
  result: number;
  /**
   * Name and picture are both in the answer, so the reader can take over what it says instead of
   * what it asked for. That matters with result 3, where the picture was turned down.
   */
  nickname: string;
  headurl: string;
}

/** The one request without an answer. */
export interface C2s_Begin_look_ad {}

export interface C2s_Video_ad_report {
  /** the place of the video */
  scene_name: string;
  /**
   * The same kind of proof that other requests carry in their own trans_id when something is paid
   * for or doubled with a video.
   */
  trans_id: string;
}

export interface C2s_Rsp_Video_ad_report {
  result: number;
  /**
   * Returned from the request, so that the place that showed the video can be told apart from
   * others that are waiting.
   */
  scene_name: string;
}

export interface S2c_Video_ad_report_1 {}

export interface C2s_Rsp_Get_channel {}

export interface C2s_Get_channel {}

export interface C2s_Rsp_Get_activity_list {
  /**
   * The starting list. S2c_Activity_state_update then changes it one activity at a time.
   */
  list: Activity[];
}

export interface C2s_Get_activity_list {}

/**
 * Changes the list from C2s_Rsp_Get_activity_list by id. Suppose activity 7 is held: op 2 puts the
 * new record in its place, op 1 takes it out. Ops 0 and 2 are treated alike, so putting must cope
 * with an id that is already there as well as with a new one.
 */
export interface S2c_Activity_state_update {
  /** 0 and 2 put the activity in place, 1 removes it */
  op: number;
  /**
   * Needed for removal too, since the id to remove is inside it. Check for null before acting on
   * op.
   */
  activity: Activity | null;
}

export interface S2c_Byebye {}

export interface S2c_Rsp_Byebye {}

export interface S2c_Update_personal {}

export interface S2c_Reconnect_end {}

export interface S2c_Server_shutdown {}

/**
 * A running text line. The reader needs a queue: notices wait for their turn, are repeated num
 * times, and one with atOnce set goes before those already waiting.
 */
export interface S2c_Server_notice {
  what: string;
  /** how many times it runs */
  num: number;
  /** goes to the head of the queue */
  atOnce: boolean;
  effects: number;
}

export interface S2c_Have_new_mail {}

export interface S2c_Time_down {
  /** -1, or the client drops the message */
  online_time: number;
}

export interface S2c_Task_done {}

export interface S2c_Sync_forbid {}

export interface S2c_Change_half_photo_s {}

export interface S2c_Receive_dailytask_reward {}

export interface C2s_GM_gold {}

export interface C2s_Rsp_GM_gold {}

export interface C2s_GM_pay {}

export interface C2s_Rsp_GM_pay {}

export interface C2s_Rsp_Get_server_time {}

export interface C2s_Get_server_time {}

/**
 * Fetches the starting state of the bag. After that S2c_Sync_goods reports the items that changed.
 */
export interface C2s_Get_bag_info {}

export interface C2s_Rsp_Get_bag_info {
  /** the whole bag */
  bag_info: Goods[];
}

export interface C2s_Use_goods {
  /**
   * The item and how many of it to use, packed as Goods. The level fields come with that type even
   * when the item is not a seed.
   */
  good: Goods | null;
}

/**
 * The id has to be filled for a refusal too, otherwise the client goes on waiting. For an ad
 * ticket the trans_id returned here takes the place of a watched video: it goes into the trans_id
 * of the request that follows.
 */
export interface C2s_Rsp_Use_goods {
  /** always named: the client waits for it */
  id: number;
  /** the proof that a spent ad ticket buys */
  trans_id: string;
  result: number;
}

export interface C2s_Add_goods {
  goods: Goods[];
}

export interface C2s_Rsp_Add_goods {
  result: number;
}

/**
 * Set the totals, do not add them. With 10 held and 3 used, the entry has num 7; with all 10 used
 * it has num 0 and the item leaves the bag. Items that are not in the list stay as they are.
 */
export interface S2c_Sync_goods {
  /** new totals, 0 removes */
  goods_list: Goods[];
}

export interface C2s_Get_Map_OutDoor_info {}

export interface C2s_Rsp_Get_Map_OutDoor_info {
  /**
   * The lands with their plots, workers and warehouses inside, so one answer is enough to build
   * the farm.
   */
  landAreaInfos: LandAreaInfo[];
}

/**
 * A plot is addressed by two numbers, its land and its id within that land's blocks.
 */
export interface C2s_Map_Unlock_Block {
  landId: number;
  id: number;
}

/**
 * Repeats the address but brings no MassifBlock, unlike planting, harvesting and resetting. On
 * success the reader has to mark the plot as unlocked in its own copy.
 */
export interface C2s_Rsp_Map_Unlock_Block {
  result: number;
  landId: number;
  id: number;
}

export interface C2s_Plant_seed {
  landId: number;
  blockId: number;
  /**
   * The seed to plant, which shows up afterwards as cropid of the plot.
   */
  seedId: number;
  /** replaces the crop that grows there */
  overlay: boolean;
}

export interface C2s_Rsp_Plant_seed {
  result: number;
  msg: string;
  /**
   * The plot after planting, with new startTm and endTm. Take the times from here and do not
   * compute them from the moment of the request.
   */
  blockInfo: MassifBlock | null;
  landId: number;
  /**
   * Lets the reader tell a replaced crop from planting in an empty plot, which the new blockInfo
   * alone does not show.
   */
  overlay: boolean;
}

export interface C2s_Harvest_product {
  landId: number;
  blockId: number;
}

/**
 * Brings the plot as it is after the harvest together with the changed warehouse totals, so both
 * can be renewed in one step.
 */
export interface C2s_Rsp_Harvest_product {
  result: number;
  msg: string;
  landId: number;
  blockInfo: MassifBlock | null;
  /** new totals, 0 removes */
  update_store: Goods[];
}

/**
 * The harvest by a worker. It names a land and no plot, and its answer can hold several plots,
 * where C2s_Harvest_product deals with one.
 */
export interface C2s_Harvest_product_npc {
  landId: number;
}

export interface C2s_Rsp_Harvest_product_npc {
  result: number;
  msg: string;
  landId: number;
  blockInfos: MassifBlock[];
  /** new totals, 0 removes */
  store: Goods[];
}

export interface C2s_Reset_block {
  landId: number;
  blockId: number;
}

export interface C2s_Rsp_Reset_block {
  result: number;
  msg: string;
  landId: number;
  blockInfo: MassifBlock | null;
}

export interface C2s_Set_area_npc {
  landId: number;
  /**
   * The order has a meaning: first who harvests, then who carries. An empty place must stay in the
   * list as 0, since [0, 12] gives the carrying to 12 while [12] would put him in the harvester's
   * place.
   */
  role_ids: number[];
}

export interface C2s_Rsp_Set_area_npc {
  result: number;
  msg: string;
  landArea: LandAreaInfo | null;
  /**
   * Staff whose state changed with the assignment. It is a list because replacing one worker by
   * another concerns both of them.
   */
  staff: StaffInfo[];
}

export interface C2s_Send_product {
  landId: number;
  /** sent by the worker himself */
  b_atuo: boolean;
}

/**
 * The store here is complete, in contrast to the harvest answers, which list changes. Replace the
 * warehouse with it; merging would keep goods that were sent away.
 */
export interface C2s_Rsp_Send_product {
  result: number;
  msg: string;
  /** the whole warehouse */
  store: Goods[];
  landId: number;
}

/**
 * With 100 held and 30 spent, update_value is 70 and change_value is -30. Set the balance from
 * update_value and use change_value for display; applying both would count the spending twice.
 */
export interface S2c_Sync_Currency {
  /** item id of the currency */
  currency_type: number;
  /** the new total */
  update_value: number;
  /** negative for spending */
  change_value: number;
}

export interface S2c_Notice_offline_reward {}

export interface C2s_Get_Piggy_reward {
  redouble: boolean;
  /**
   * The proof of the video behind redouble.
   */
  trans_id: string;
}

export interface C2s_Rsp_Get_Piggy_reward {
  gold: number;
  redouble: boolean;
  result: number;
}

/**
 * The status moves upward: an unknown guest is met, then the reward for meeting him is taken.
 */
export interface Guest_Collection {
  guest_id: number;
  /** 0 unknown, 1 met, 2 reward taken */
  status: number;
}

export interface C2s_guest_collection {}

export interface C2s_Rsp_guest_collection {
  guest_infos: Guest_Collection[];
}

/**
 * Sends the record with its new status, and the answer returns such a record, which may be null.
 */
export interface C2s_guest_collection_update {
  guest_info: Guest_Collection | null;
}

export interface C2s_Rsp_guest_collection_update {
  result: number;
  guest_info: Guest_Collection | null;
}

export interface C2s_Lottery_Start {
  /** 1 the diamond wheel, 2 the weekly video wheel */
  type: number;
  /** 1 or 5 draws */
  mul: number;
  /**
   * Needed for the wheel that is paid with videos; the diamond wheel has to supply a string as
   * well.
   */
  trans_id: string;
}

/**
 * The reward is known here but not necessarily granted. With need_confirm set, it is paid out
 * after C2s_Lottery_Confirm, so adding it to the bag at this point would be too early.
 */
export interface C2s_Rsp_Lottery_Start {
  result: number;
  reward: LotteryInfo[];
  type: number;
  daily_time: DailyTimes | null;
  /**
   * This pair also comes with C2s_Rsp_Get_Ad_Weekly. Both answers describe the same counters, and
   * the later one counts.
   */
  lottery5_times: number;
  lottery5_used_times: number;
  /** the prize waits for C2s_Lottery_Confirm */
  need_confirm: boolean;
}

/**
 * Settles a draw that was answered with need_confirm. It does not say which draw is meant, so the
 * open prize has to be remembered on the other side and a second draw should not begin before this
 * one is settled.
 */
export interface C2s_Lottery_Confirm {
  /** doubled by a video */
  ad_plus: boolean;
  trans_id: string;
}

export interface C2s_Rsp_Lottery_Confirm {
  result: number;
  /**
   * The rewards are listed again because ad_plus changes the amounts shown after the draw.
   */
  reward: LotteryInfo[];
}

/**
 * With targetCount 5, a num of 3 goes with status 1; at 5 the task becomes 2 and can be claimed,
 * and the claim makes it 3. The status decides whether a reward is open, since num stays at the
 * target after the claim.
 */
export interface Task_Info {
  taskId: number;
  /** progress */
  num: number;
  targetCount: number;
  /** 0 locked, 1 in progress, 2 complete, 3 rewarded */
  status: number;
}

export interface C2s_Task_Get_Info {}

export interface C2s_Rsp_Task_Get_Info {
  mainTaskGroupId: number;
  task_infos: Task_Info[];
}

export interface C2s_Task_reward {
  taskId: number;
  ad_plus: boolean;
  trans_id: string;
}

/**
 * Holds no rewards and no task list. A changed mainTaskGroupId tells the reader that the player
 * has moved on to another group.
 */
export interface C2s_Rsp_Task_reward {
  result: number;
  /** filled whatever the result */
  mainTaskGroupId: number;
}

/**
 * Reports progress by what is counted and not by task. The answer is empty; new progress comes
 * with S2c_Task_Update.
 */
export interface C2s_Task_submit {
  targetType: number;
  value: number;
}

export interface C2s_Rsp_Task_submit {}

export interface S2c_Task_Update {
  mainTaskGroupId: number;
  task_infos: Task_Info[];
}

export interface C2s_Fin_Guide {
  /** slot in Db_info.guide_info */
  guide_id: number;
  /** 100 times the line plus the step */
  value: number;
}

export interface C2s_Rsp_Fin_Guide {}

export interface MiniGameInfo {}

export interface C2s_Get_MiniGame_Times {}

export interface C2s_Rsp_Get_MiniGame_Times {}

export interface C2s_MiniGame_Start {}

export interface C2s_Rsp_MiniGame_Start {}

export interface C2s_MiniGame_Merge2_Result {}

export interface C2s_Rsp_MiniGame_Merge2_Result {}

export interface C2s_MiniGame_Match3_Result {}

export interface C2s_Rsp_MiniGame_Match3_Result {}

/**
 * Spends num cards on one member of staff. The answer names the same target_id together with its
 * experience.
 */
export interface C2s_Use_exp_card {
  /** the card's item id */
  tid: number;
  /** staff id */
  target_id: number;
  num: number;
}

export interface C2s_Rsp_Use_exp_card {
  result: number;
  target_id: number;
  target_exp: number;
}

export interface C2s_Store_buy {
  mall_id: number;
  trans_id: string;
}

export interface C2s_Rsp_Store_buy {
  result: number;
  good: Goods[];
  /**
   * End of the VIP time as in Db_info.vip_ad_free, so a negative value means without end and must
   * not be read as expired.
   */
  vip_ad_free: number;
  msg: string;
}

/**
 * The outcome of a purchase, pushed instead of answered. It has the fields of C2s_Rsp_Store_buy
 * plus mall_id, because the reader has no request at hand that would tell what was bought.
 */
export interface S2c_Sync_store_back {
  result: number;
  mall_id: number;
  vip_ad_free: number;
  good: Goods[];
  msg: string;
}

export interface C2s_Mall_data {}

export interface C2s_Rsp_Mall_data {
  data: Mall_Data[];
}

export interface S2c_Sync_mall_data_item {}

/**
 * Test for a rank above 0 before showing it, as both -1 and 0 stand for a player without a place.
 * What value1 and value2 mean depends on the board asked for.
 */
export interface Rank_Data {
  /** 1 is first; -1 or 0: not on the board */
  rank: number;
  nickname: string;
  headimgurl: string;
  /** the score */
  value1: number;
  /** gold, on the star board */
  value2: number;
}

export interface C2s_Get_rank {
  rank_name: string;
}

export interface C2s_Rsp_Get_rank {
  /**
   * The player's own row is separate from the list because he may be too far down to appear in it,
   * or have no place at all.
   */
  my_data: Rank_Data | null;
  rank_datas: Rank_Data[];
}

export interface C2s_Get_DailyRank {
  rank_name: string;
}

/**
 * Two boards in one answer, the overall one and the daily one, with the player's own row for each.
 * His rank can differ between them.
 */
export interface C2s_Rsp_Get_DailyRank {
  rank_data_all: Rank_Data[];
  rank_data_daily: Rank_Data[];
  my_data_all: Rank_Data | null;
  my_data_daily: Rank_Data | null;
}

export interface C2s_Jump_task {
  task_group: number;
}

/**
 * Has the same fields as C2s_Rsp_Task_Get_Info, so it can replace the group and its tasks in the
 * same way.
 */
export interface C2s_Rsp_Jump_task {
  mainTaskGroupId: number;
  task_infos: Task_Info[];
}

export interface C2s_Upgrade_seed {
  seed_id: number;
  /** 1 sunshine raises tLv, 2 water raises pLv */
  type: number;
}

export interface C2s_Rsp_Upgrade_seed {
  result: number;
  /**
   * The seed with both of its levels. The unchanged one is included, so the whole entry can be
   * taken over.
   */
  seed: Goods | null;
}

/**
 * First step of a purchase with real money: it asks for an order before the payment starts. The
 * out_trade_no in the answer then ties the payment to this order.
 */
export interface C2s_purchase_order {
  mall_id: number;
  plat: string;
}

export interface C2s_Rsp_purchase_order {
  result: number;
  mall_id: number;
  out_trade_no: string;
}

/**
 * Reports a Google payment. It needs the out_trade_no from C2s_Rsp_purchase_order and the
 * purchaseToken that Google Play gives for the purchase, so it cannot come before either of them.
 */
export interface C2s_google_pay_back {
  mall_id: number;
  out_trade_no: string;
  purchaseToken: string;
}

export interface C2s_Rsp_google_pay_back {
  result: number;
  /**
   * Tells which purchase was dealt with, so that several open ones can be settled independently of
   * each other.
   */
  purchaseToken: string;
}

/**
 * The report for payments through another channel. Here serialId is the value that the answer
 * returns, in the role purchaseToken has for Google.
 */
export interface C2s_sdk_pay_back {
  mall_id: number;
  channel: string;
  userId: string;
  amount: number;
  productId: string;
  serialId: string;
  amount_code: string;
  deviceId: string;
}

export interface C2s_Rsp_sdk_pay_back {
  result: number;
  serialId: string;
}

/**
 * Takes the same three values as C2s_google_pay_back, so keep the order number and the token until
 * this step is answered.
 */
export interface C2s_pay_write_off {
  mall_id: number;
  out_trade_no: string;
  purchaseToken: string;
}

export interface C2s_Rsp_pay_write_off {
  result: number;
  purchaseToken: string;
}

/**
 * Status numbers do not carry over between features. A 2 can be claimed here and in DailyTaskItem,
 * but in C2s_Rsp_Get_Ad_Weekly and Guest_Collection it means the reward was already taken.
 */
export interface Achievement_Data {
  id: number;
  /** what is counted */
  target: number;
  num: number;
  /** 1 in progress, 2 can be claimed, 3 done */
  status: number;
}

export interface C2s_Get_achievement {}

export interface C2s_Rsp_Get_achievement {
  datas: Achievement_Data[];
}

export interface C2s_Achievement_reward {
  id: number;
  ad: boolean;
  trans_id: string;
}

export interface C2s_Rsp_Achievement_reward {
  result: number;
  /**
   * The achievement after the claim, or null if there is none to show. S2c_Sync_achievement brings
   * the same records when progress changes without a claim.
   */
  update_data: Achievement_Data | null;
  rewards: Goods[];
}

export interface S2c_Sync_achievement {
  update_datas: Achievement_Data[];
}

export interface C2s_Get_Server_Conf {}

/**
 * The stars_available text has to be parsed before use, and malformed JSON makes JSON.parse throw.
 */
export interface C2s_Rsp_Get_Server_Conf {
  /** JSON: function key to the stars that open it */
  stars_available: string;
  mini_game_port: number;
}

export interface C2s_Use_gift_code {
  code: string;
}

export interface C2s_Rsp_Use_gift_code {
  /** 1 unknown, 2 malformed, 3 used, 4 expired, 5 used up */
  result: number;
  code: string;
  /** a code for many players */
  mul_type: boolean;
  rewards: Goods[];
  msg: string;
}

/**
 * With max_num 5 and two uses, available is 3: it counts down and does not count the uses.
 */
export interface DailyTimes {
  id: number;
  /** uses left */
  available: number;
  /** uses per day or week */
  max_num: number;
}

export interface C2s_Get_daily_times {}

/**
 * The entries look the same in both lists; nothing in DailyTimes says whether it renews by day or
 * by week. Keep the lists apart or that knowledge is lost.
 */
export interface C2s_Rsp_Get_daily_times {
  daily_times: DailyTimes[];
  weekly_times: DailyTimes[];
}

export interface C2s_Get_drumstick_day {
  ad: boolean;
  trans_id: string;
}

export interface C2s_Rsp_Get_drumstick_day {
  result: number;
  reward: Goods | null;
  /**
   * The renewed counter, to be put in place of the entry with the same id from
   * C2s_Rsp_Get_daily_times.
   */
  daily_times: DailyTimes | null;
}

export interface C2s_Get_Ad_Weekly {}

/**
 * A status of [2, 1, 0] means the first gift was taken, the second is waiting and the third needs
 * more videos. After next_time the count and status held are out of date.
 */
export interface C2s_Rsp_Get_Ad_Weekly {
  /** videos watched this week */
  count: number;
  /** per gift: 0 not earned, 1 can be taken, 2 taken */
  status: number[];
  /** when to ask again */
  next_time: number;
  lottery5_times: number;
  lottery5_used_times: number;
}

export interface C2s_Ad_Weekly_reward {
  id: number;
}

export interface C2s_Rsp_Ad_Weekly_reward {
  result: number;
  /**
   * The states of the gifts as a list, not just the one that was taken, so it replaces the old
   * list.
   */
  status: number[];
}

export interface C2s_Kobu_money_info {}

export interface C2s_Rsp_Kobu_money_info {
  last_time: number;
  good: Goods | null;
  /** rewards left */
  available: number;
}

export interface C2s_Reward_kobu_money {
  trans_id: string;
}

/**
 * Repeats the fields of C2s_Rsp_Kobu_money_info after the claim, so no new request for them is
 * needed.
 */
export interface C2s_Rsp_Reward_kobu_money {
  result: number;
  last_time: number;
  good: Goods | null;
  available: number;
}

export interface C2s_Guest_speed {
  trans_id: string;
}

export interface C2s_Rsp_Guest_speed {
  result: number;
  daily_time: DailyTimes | null;
}

export interface C2s_Get_StarLevel_Reward {
  /**
   * The star level whose reward is taken; Db_info.star_level keeps what was taken before.
   */
  level: number;
}

export interface C2s_Rsp_Get_StarLevel_Reward {
  result: number;
  rewards: Goods[];
}

/** The header of every frame. */
export interface Package {
  /** command number */
  type: number;
  /** commands sent on this socket so far, this one included */
  session: number;
  req: boolean;
}

/**
 * Used wherever items are counted, so num has to be read by its place. A num of 7 adds seven in a
 * reward, but in a store or sync list it means that seven are there now. Mixing up the two gives
 * wrong counts without any type error.
 */
export interface Goods {
  id: number;
  /** in a reward or price: the amount; in a store: the total, 0 removes */
  num: number;
  /** a seed's yield level, raised with water */
  pLv: number;
  /** a seed's growth level, raised with sunshine */
  tLv: number;
}

export interface Playinfo {}

export interface NewPTask {}

/** The player's own record. */
export interface Db_info {
  id: number;
  nickname: string;
  headurl: string;
  /**
   * The balance when this record was sent. Later totals come through S2c_Sync_Currency.
   */
  gold: number;
  diamond: number;
  stars: number;
  brush: number;
  sex: number;
  city: string;
  region: string;
  country: string;
  realage: number;
  realname: string;
  /** real name: 0 confirmed, 1 checking, 2 refused, 3 none */
  rn_status: number;
  /** tutorial step per line slot */
  guide_info: number[];
  /** last logout */
  offline_time: number;
  /** days logged in, 1 on the first */
  login_time: number;
  regist_time: number;
  /** end of the VIP time, negative: without end */
  vip_ad_free: number;
  /** star-level rewards taken */
  star_level: number;
}

export interface Mall_Data {
  id: number;
  /**
   * Belongs to the current day together with today_buyc, so a copy kept past the change of day is
   * out of date.
   */
  today_available: number;
  /** bought today */
  today_buyc: number;
  last_buy_time: number;
  /** added to the row's count */
  extra_value: number;
}

export interface Mail {
  id: number;
  /** who sends it */
  mail_stype: number;
  start_time: number;
  content: string;
  /**
   * The English text beside content; both are sent and the reader picks one.
   */
  content_en: string;
  have_read: boolean;
  /** the gifts were taken */
  received: boolean;
  /**
   * To find out whether gifts are open, look at received as well: a filled list alone does not
   * mean that they can still be taken.
   */
  attachment: Goods[];
}

export interface DailyTaskItem {
  id: number;
  num: number;
  /** 1 in progress, 2 can be claimed, 3 done */
  status: number;
}

export interface DailyTask {
  daily_task_items: DailyTaskItem[];
  /** activity points collected today */
  progress_value: number;
  /** per chest: 2 can be opened, 3 opened */
  progress_status: number[];
}

export interface Month_card_data {}

/** One plot of a land. */
export interface MassifBlock {
  /**
   * Number of the plot within its land. Messages send it as blockId together with landId.
   */
  id: number;
  /** the kind of crop it takes */
  seedType: number;
  isUnlock: boolean;
  blockType: number;
  /**
   * Start of growth. With start 1000 and end 1600, the crop is half grown at 1300 and ripe from
   * 1600. Look at cropid first, because an empty plot has nothing to ripen.
   */
  startTm: number;
  /** ripe from then on */
  endTm: number;
  /** the seed planted, 0: empty */
  cropid: number;
}

export interface RoleSkill {}

export interface Role {}

export interface CD {}

export interface LandAreaInfo {
  /** 1 field, 2 orchard, 3 fish pond, 4 pasture */
  id: number;
  /** who harvests and who carries, 0: nobody */
  role_ids: number[];
  /**
   * Contents of the land's warehouse as totals. Harvests change it by single entries,
   * C2s_Rsp_Send_product replaces it.
   */
  store: Goods[];
  blocks: MassifBlock[];
  /** the land again, where one worker is set */
  landAreaType: number;
}

export interface LotteryInfo {
  gid: number;
  count: number;
  /** already owned: paid out instead */
  duplicate: boolean;
}

/** One place of the restaurant where a facility stands. */
export interface RoomCave {
  /**
   * The place number that requests such as C2s_clean_desk and C2s_set_facility_show send as
   * pos_id.
   */
  id: number;
  /** 0: not built */
  level: number;
  /** uses since the last cleaning */
  used: number;
  /** uses until it needs cleaning, 0: never */
  clean: number;
  /** the design shown */
  cur_tid: number;
  /** staff per work place, 0: nobody */
  npcId: number[];
}

/**
 * The id tells who the guest is, hid tells which visit is meant. Use hid to match answers, since
 * the same guest can come again under the same id.
 */
export interface GuestInfo {
  id: number;
  /** the guest's id for this visit */
  hid: string;
}

export interface StaffSkill {
  /** the strengths mean what this row says */
  buffId: number;
  /**
   * The three strengths can be compared just between skills with the same buffId; with another row
   * the same number means something else.
   */
  value_1: number;
  value_2: number;
  value_3: number;
}

export interface StaffInfo {
  tid: number;
  /** 1 working, 2 free, 3 coming, 4 resting */
  state: number;
  getTime: number;
  skillLevel: number;
  /** experience towards the next level */
  skillPrograss: number;
  /** the skill rolled, if any */
  reSkill: StaffSkill | null;
}

/**
 * The field skillPrograss is an amount to add here, while in StaffInfo it is the level of
 * experience reached. At 40 in StaffInfo, an entry with 15 leads to 55, before a possible step to
 * the next level.
 */
export interface StaffSkillPro {
  tid: number;
  /** experience to add */
  skillPrograss: number;
}

export interface orderInfo {
  /** the order's id */
  hid: string;
  /** the kind of group */
  guestInfId: number;
  /**
   * The members of the group. They share the order's hid, and each GuestInfo has its own hid
   * besides.
   */
  guests: GuestInfo[];
  menuId: number;
  /** guests met for the first time */
  new_guestIds: number[];
  /** set once the order was taken */
  orderTime: number;
}

export interface buffetMenu {}

/**
 * The lists menus_show and times belong together by position: times[1] counts the uses of
 * menus_show[1]. Removing from one without the other shifts the counts.
 */
export interface MutualaidData {
  gold_award: number;
  menus_show: number[];
  /** uses of each of those menus */
  times: number[];
}

export interface C2s_Get_Staff_Info {}

/**
 * The starting state of the restaurant in one answer. Later messages change parts of it: a
 * RoomCave when a place changes, a StaffInfo when staff changes, piggy_bank with a finished order.
 */
export interface C2s_Rsp_Get_Staff_Info {
  stars: number;
  roomData: RoomCave[];
  decorates: number[];
  decorateData: DecorateCave[];
  staffs: StaffInfo[];
  menus: number[];
  recommen_menus: number[];
  /** menu per buffet place, 0: empty */
  buffet_menu: number[];
  /** money earned while away */
  piggy_bank: number;
  mutualai: MutualaidData | null;
}

export interface C2s_Get_Order_Line {
  /** orders wanted */
  len: number;
  /** asks for the starting guests */
  default_flag: boolean;
}

export interface C2s_Rsp_Get_Order_Line {
  orders: orderInfo[];
}

/**
 * An order runs from C2s_Get_Order_Line through this request to C2s_Guest_Order_Over, with the
 * same hid throughout.
 */
export interface C2s_Guest_Take_Order {
  hid: string;
  menuId: number;
  pos_id: number;
  orderTimer: number;
}

export interface C2s_Rsp_Guest_Take_Order {
  result: number;
  msg: string;
}

/**
 * Ends an order, also a failed one. With state 3 the group gave up while still in the line, so the
 * fields about place, dish and staff have no meal behind them.
 */
export interface C2s_Guest_Order_Over {
  hid: string;
  menuId: number;
  pos_id: number;
  /** 1 eaten, 2 waited too long at the table, 3 in the line */
  state: number;
  cookerIds: number[];
  cookingBenchs: number[];
  /** the waiter who carried the dish */
  staff_run: number;
}

/**
 * Apply desk_data and piggy_bank as new states. The use of the place counts even if the payment is
 * refused, so skipping desk_data on a bad result would leave the uses of the table wrong.
 */
export interface C2s_Rsp_Guest_Order_Over {
  result: number;
  hid: string;
  /** money left on the table */
  final_price: number;
  /** goods left on the table */
  items: Goods[];
  critical: boolean;
  /** applied whatever the result */
  desk_data: RoomCave | null;
  /** the new total */
  piggy_bank: number;
}

export interface C2s_unlock_facility {
  facility_id: number;
}

export interface C2s_Rsp_unlock_facility {
  result: number;
  /**
   * A list, since opening one facility may change more than one place.
   */
  roomData: RoomCave[];
  facility_id: number;
}

export interface C2s_unlock_menu {
  menuId: number;
}

export interface C2s_Rsp_unlock_menu {
  result: number;
  menuId: number;
}

/**
 * A place needs this when its uses reach the clean value in RoomCave. With clean 10 that is at
 * used 10; with clean 0 it does not happen, so test for 0 before comparing.
 */
export interface C2s_clean_desk {
  pos_id: number;
  /** unset when the player cleans */
  staffId: number;
}

export interface C2s_Rsp_clean_desk {
  result: number;
  desk: RoomCave | null;
  staffId: number;
  gold: number;
}

/**
 * The two lists belong together by position: pos_ids[0] gets the design cur_tids[0]. They must
 * have the same length, or a place is left without a design.
 */
export interface C2s_set_facility_show {
  pos_ids: number[];
  cur_tids: number[];
}

export interface C2s_Rsp_set_facility_show {
  result: number;
  desks: RoomCave[];
}

export interface C2s_Test_add_star {}

export interface C2s_Rsp_Test_add_star {}

export interface C2s_Test_guest_over_order {}

export interface C2s_Rsp_Test_guest_over_order {}

/**
 * The answer to this is empty. The new member of staff arrives in S2c_Sync_hire_staff, so wait for
 * that message before showing him.
 */
export interface C2s_Hire_Staff {
  staffId: number;
}

export interface C2s_Rsp_Hire_Staff {}

export interface S2c_Sync_hire_staff {
  staff: StaffInfo | null;
}

/**
 * The work place counts from 1 while arrays count from 0: posIndex 2 is npcId[1] of the RoomCave
 * with this posId.
 */
export interface C2s_Staff_To_Work {
  staffId: number;
  posId: number;
  /** work place, counted from 1 */
  posIndex: number;
}

export interface C2s_Rsp_Staff_To_Work {
  roomData: RoomCave | null;
  /**
   * A list, because putting someone to work can free the person who stood there before.
   */
  staff: StaffInfo[];
  result: number;
}

export interface C2s_Staff_Level_Up {
  staffId: number;
}

export interface C2s_Rsp_Staff_Level_Up {
  result: number;
  staff: StaffInfo | null;
}

/**
 * Adds experience for several members of staff at once. The answer holds StaffInfo records with
 * the result, so do not add the amounts to those again.
 */
export interface C2s_Staff_Skill_ProUp {
  skillPros: StaffSkillPro[];
}

export interface C2s_Rsp_Staff_Skill_ProUp {
  staff: StaffInfo[];
  result: number;
}

export interface C2s_Test_staff_skill {
  staffId: number;
}

export interface C2s_Rsp_Test_staff_skill {}

export interface C2s_Set_buffet_menu_show {
  index: number;
  menuId: number;
}

export interface C2s_Rsp_Set_buffet_menu_show {
  result: number;
  /**
   * The shown menus as a list, to be taken over whole and not just at the index that was set.
   */
  menus_show: number[];
}

export interface C2s_Reset_help_buffet_menu {
  index: number;
}

export interface C2s_Rsp_Reset_help_buffet_menu {}

/**
 * Asks for menus from others for one slot. It goes before C2s_Set_help_buffet_menu, which puts a
 * chosen menu into the place named by index.
 */
export interface C2s_Help_buffet_menu {
  other_menus_pool: number[];
  index: number;
  /** the help slot asked */
  help_index: number;
  trans_id: string;
}

export interface C2s_Rsp_Help_buffet_menu {
  result: number;
  menus_show: number[];
  other_menus: number[];
}

export interface C2s_Set_help_buffet_menu {
  index: number;
  menuId: number;
}

export interface C2s_Rsp_Set_help_buffet_menu {
  result: number;
  menus_show: number[];
}

export interface S2c_Show_mutualaid {}

export interface C2s_Get_mutual_aid {}

export interface C2s_Rsp_Get_mutual_aid {
  result: number;
}

/**
 * The attraction is in play_id, the visitor in guest. The answer returns the visitor's hid as
 * guest_hid, which is how the money finds its way to the right figure.
 */
export interface C2s_Guest_play {
  hid: string;
  guest: GuestInfo | null;
  /** the attraction visited */
  play_id: number;
}

export interface C2s_Rsp_Guest_play {
  result: number;
  play_id: number;
  guest_hid: string;
  change_gold: number;
}

export interface C2s_Guest_Watch {
  hid: string;
  guest: GuestInfo | null;
}

export interface C2s_Rsp_Guest_Watch {
  result: number;
  guest_hid: string;
  /**
   * What the guest leaves for watching is an item and not gold, and null means nothing.
   */
  good: Goods | null;
}

export interface C2s_Guest_Drink {
  hid: string;
  guest: GuestInfo | null;
  drink_id: number;
  cookerIds: number[];
  staff_id: number;
}

export interface C2s_Rsp_Guest_Drink {
  result: number;
  guest_hid: string;
  change_gold: number;
}

/**
 * Reports what was picked up as a number. The answer is empty, so there is no result here to
 * check.
 */
export interface C2s_Pickup_durmsticks {
  /** 1 on the farm, 2 in the restaurant */
  type: number;
  num: number;
}

export interface C2s_Rsp_Pickup_durmsticks {}

/** One business day. */
export interface Ledger {
  /** business days so far */
  days: number;
  /** seconds played */
  online_time: number;
  guest_num: number;
  gold_num: number;
  stars_num: number;
}

export interface C2s_Get_Ledger {}

/**
 * Two days side by side for comparison. Either can be null, so a missing yesterday has to be
 * handled before differences are worked out.
 */
export interface C2s_Rsp_Get_Ledger {
  ledger_yestoday: Ledger | null;
  ledger_today: Ledger | null;
  last_login_time: number;
  last_logout_time: number;
}

/**
 * The three lists describe the same material slots by position. Slot 1 is counts[0] of
 * products[0], shown as states[0] says, so they must keep the same length and order.
 */
export interface ResearchMenu {
  id: number;
  /** copies held */
  num: number;
  /** per material slot: how much it takes */
  counts: number[];
  /** per material slot: what it takes */
  products: number[];
  /** per material slot: what the player sees of it */
  states: number[];
}

export interface C2s_Get_Research_info {}

export interface C2s_Rsp_Get_Research_info {
  infos: ResearchMenu[];
}

/**
 * Uncovers one material slot. The index counts from 1, so index 3 concerns the third entry of the
 * lists in ResearchMenu.
 */
export interface C2s_Get_research_matrial_info {
  id: number;
  /** material slot, counted from 1 */
  index: number;
  trans_id: string;
}

export interface C2s_Rsp_Get_research_matrial_info {
  result: number;
  menu: ResearchMenu | null;
}

/**
 * One attempt at a recipe. An empty slot has to stay in the list as 0: [5, 0, 8] leaves the second
 * slot empty, while [5, 8] would move 8 into it.
 */
export interface C2s_Research_menu {
  menuId: number;
  /** what was put into each slot, 0: nothing */
  products: number[];
}

/**
 * A failed attempt and a refusal are different things: result 1 means the attempt took place, from
 * 2 on it was not made. Since menu is filled in both cases, take it over without looking at
 * result.
 */
export interface C2s_Rsp_Research_menu {
  /** 1 is a failed attempt, refusals are 2 and above */
  result: number;
  /** always filled */
  menu: ResearchMenu | null;
  del_menuIds: number[];
  menuId: number;
  good: Goods | null;
}

export interface C2s_Set_Recommend_Menu {
  /** 1 adds, 2 removes */
  action: number;
  id: number;
}

export interface C2s_Rsp_Set_Recommend_Menu {
  /**
   * The list after the change, for adding as well as removing, so it replaces the old one.
   */
  recommen_menus: number[];
  result: number;
}

/**
 * Gives up several menus in one request. The answer has one Goods for all of them together and
 * repeats the ids, so the reader knows which to take away.
 */
export interface C2s_Exchange_Research_menu {
  menuIds: number[];
}

export interface C2s_Rsp_Exchange_Research_menu {
  result: number;
  menuIds: number[];
  good: Goods | null;
}

export interface C2s_Buy_Research_menu {
  menuId: number;
}

export interface C2s_Rsp_Buy_Research_menu {
  result: number;
  menu: ResearchMenu | null;
}

export interface Seven_Sign_Award {}

/**
 * Days count from 1 and the list from 0, so today is status[day - 1]. For signed days test for 2
 * or more and not for exactly 2.
 */
export interface C2s_Rsp_Seven_sign_data {
  /** today, 1 to 7 */
  day: number;
  /** per day: 1 open, 2 and above signed */
  status: number[];
  /** start of the sign-in day */
  day_time: number;
}

export interface C2s_Seven_sign_data {}

/**
 * Signs today or makes up an earlier day. The answer brings the status list again, which replaces
 * the one from C2s_Rsp_Seven_sign_data.
 */
export interface C2s_Seven_sign {
  ad_plus: boolean;
  /** an earlier day made up, unset for today */
  supplement_day: number;
  trans_id: string;
}

export interface C2s_Rsp_Seven_sign {
  result: number;
  status: number[];
  goods: Goods[];
}

export interface C2s_Get_Activity_fc {}

/**
 * Check day_time first: with 0 there is no purchase and so no rewards to offer. Both status fields
 * come again with C2s_Rsp_Reward_Activity_fc after a claim.
 */
export interface C2s_Rsp_Get_Activity_fc {
  /** 0: not bought */
  day_time: number;
  status_get: number;
  status_enable: number;
}

export interface C2s_Reward_Activity_fc {
  day: number;
  /** 1 plain, 2 doubled */
  type: number;
}

export interface C2s_Rsp_Reward_Activity_fc {
  result: number;
  status_get: number;
  status_enable: number;
  goods: Goods[];
}

/**
 * Exchanges one offer mul times. The subtype is part of the answer too, so the renewed exchange
 * list can be put into the right activity.
 */
export interface C2s_Exchange_activity_item {
  id: number;
  subtype: number;
  mul: number;
}

export interface C2s_Rsp_Exchange_activity_item {
  result: number;
  subtype: number;
  exchange: ActExchange[];
  goods: Goods[];
}

/**
 * The flags exchange and ad are independent of each other, so an offer can allow both ways of
 * paying. In goods, items_pay is given and items_get is received.
 */
export interface TraderChangeItem {
  id: number;
  items_get: Goods[];
  items_pay: Goods[];
  /** can be paid with goods */
  exchange: boolean;
  /** can be paid with a video */
  ad: boolean;
}

export interface C2s_Get_Trader_Info {}

/**
 * The visit runs from startTimer to endTimer, and nextTimer belongs to the one after. The offers
 * in change_items go with the current visit.
 */
export interface C2s_Rsp_Get_Trader_Info {
  startTimer: number;
  endTimer: number;
  nextTimer: number;
  change_items: TraderChangeItem[];
}

/**
 * With ad set, the offer is paid with a video and trans_id proves it; otherwise its items_pay are
 * due. Choose the way that the flags in TraderChangeItem allow.
 */
export interface C2s_Buy_Trader_Id {
  id: number;
  ad: boolean;
  trans_id: string;
}

export interface C2s_Rsp_Buy_Trader_Id {
  result: number;
  /**
   * The offer after the trade, to be put in place of the one with the same id.
   */
  change_item: TraderChangeItem | null;
}

/** Every message by its name. */
export interface GameMessages {
  /**
   * The keys let generic code go from a message name to its type, as in GameMessages['Factory'].
   * Records that are nested in others are listed too, not just requests and answers. The map
   * exists for the compiler and is gone at run time, so it cannot be searched there. Change
   * game.proto and generate again; edits made here would be lost.
   */
  DecorateCave: DecorateCave;
  C2s_Buy_Decorate_Item: C2s_Buy_Decorate_Item;
  C2s_Rsp_Buy_Decorate_Item: C2s_Rsp_Buy_Decorate_Item;
  C2s_Replace_Decorate_Item: C2s_Replace_Decorate_Item;
  C2s_Rsp_Replace_Decorate_Item: C2s_Rsp_Replace_Decorate_Item;
  Farm_Store: Farm_Store;
  Production_line: Production_line;
  Factory: Factory;
  C2s_Get_factory: C2s_Get_factory;
  C2s_Rsp_Get_factory: C2s_Rsp_Get_factory;
  C2s_Set_factory: C2s_Set_factory;
  C2s_Rsp_Set_factory: C2s_Rsp_Set_factory;
  C2s_Npc_factory: C2s_Npc_factory;
  C2s_Rsp_Npc_factory: C2s_Rsp_Npc_factory;
  S2c_Sync_factory: S2c_Sync_factory;
  C2s_Use_fac_hammer: C2s_Use_fac_hammer;
  C2s_Rsp_Use_fac_hammer: C2s_Rsp_Use_fac_hammer;
  ActExchange: ActExchange;
  Activity: Activity;
  C2s_Rsp_Heartbeat: C2s_Rsp_Heartbeat;
  C2s_Heartbeat: C2s_Heartbeat;
  C2s_Rsp_Get_self_info: C2s_Rsp_Get_self_info;
  C2s_Get_self_info: C2s_Get_self_info;
  C2s_Send_ip: C2s_Send_ip;
  C2s_Send_channel: C2s_Send_channel;
  C2s_Rsp_Mails: C2s_Rsp_Mails;
  C2s_Mails: C2s_Mails;
  C2s_Read_mail: C2s_Read_mail;
  C2s_Rsp_Read_mail: C2s_Rsp_Read_mail;
  C2s_Receive_mail: C2s_Receive_mail;
  C2s_Rsp_Receive_mail: C2s_Rsp_Receive_mail;
  C2s_Share_today_ok: C2s_Share_today_ok;
  C2s_Rsp_Share_today_ok: C2s_Rsp_Share_today_ok;
  C2s_Dailytask: C2s_Dailytask;
  C2s_Rsp_Dailytask: C2s_Rsp_Dailytask;
  C2s_Receive_dailytask_reward: C2s_Receive_dailytask_reward;
  C2s_Rsp_Receive_dailytask_reward: C2s_Rsp_Receive_dailytask_reward;
  S2c_Dailytask_update: S2c_Dailytask_update;
  Horse_Lamp: Horse_Lamp;
  C2s_Rsp_Horse_lamp: C2s_Rsp_Horse_lamp;
  C2s_Horse_lamp: C2s_Horse_lamp;
  C2s_Receive_all_mail: C2s_Receive_all_mail;
  C2s_Rsp_Receive_all_mail: C2s_Rsp_Receive_all_mail;
  C2s_Deletemail: C2s_Deletemail;
  C2s_Rsp_Deletemail: C2s_Rsp_Deletemail;
  C2s_Delete_all_mail: C2s_Delete_all_mail;
  C2s_Rsp_Delete_all_mail: C2s_Rsp_Delete_all_mail;
  MonthCard: MonthCard;
  LuckyCatAward: LuckyCatAward;
  C2s_Connect_check: C2s_Connect_check;
  C2s_Rsp_Connect_check: C2s_Rsp_Connect_check;
  C2s_Set_sex: C2s_Set_sex;
  C2s_Rsp_Set_sex: C2s_Rsp_Set_sex;
  C2s_Filter_sensitive_words: C2s_Filter_sensitive_words;
  C2s_Rsp_Filter_sensitive_words: C2s_Rsp_Filter_sensitive_words;
  C2s_Get_other_info: C2s_Get_other_info;
  C2s_Rsp_Get_other_info: C2s_Rsp_Get_other_info;
  C2s_Rsp_Change_half_photo: C2s_Rsp_Change_half_photo;
  C2s_Change_half_photo: C2s_Change_half_photo;
  C2s_Get_phone_info: C2s_Get_phone_info;
  C2s_Change_nickname_headimgurl: C2s_Change_nickname_headimgurl;
  C2s_Rsp_Change_nickname_headimgurl: C2s_Rsp_Change_nickname_headimgurl;
  C2s_Begin_look_ad: C2s_Begin_look_ad;
  C2s_Video_ad_report: C2s_Video_ad_report;
  C2s_Rsp_Video_ad_report: C2s_Rsp_Video_ad_report;
  S2c_Video_ad_report_1: S2c_Video_ad_report_1;
  C2s_Rsp_Get_channel: C2s_Rsp_Get_channel;
  C2s_Get_channel: C2s_Get_channel;
  C2s_Rsp_Get_activity_list: C2s_Rsp_Get_activity_list;
  C2s_Get_activity_list: C2s_Get_activity_list;
  S2c_Activity_state_update: S2c_Activity_state_update;
  S2c_Byebye: S2c_Byebye;
  S2c_Rsp_Byebye: S2c_Rsp_Byebye;
  S2c_Update_personal: S2c_Update_personal;
  S2c_Reconnect_end: S2c_Reconnect_end;
  S2c_Server_shutdown: S2c_Server_shutdown;
  S2c_Server_notice: S2c_Server_notice;
  S2c_Have_new_mail: S2c_Have_new_mail;
  S2c_Time_down: S2c_Time_down;
  S2c_Task_done: S2c_Task_done;
  S2c_Sync_forbid: S2c_Sync_forbid;
  S2c_Change_half_photo_s: S2c_Change_half_photo_s;
  S2c_Receive_dailytask_reward: S2c_Receive_dailytask_reward;
  C2s_GM_gold: C2s_GM_gold;
  C2s_Rsp_GM_gold: C2s_Rsp_GM_gold;
  C2s_GM_pay: C2s_GM_pay;
  C2s_Rsp_GM_pay: C2s_Rsp_GM_pay;
  C2s_Rsp_Get_server_time: C2s_Rsp_Get_server_time;
  C2s_Get_server_time: C2s_Get_server_time;
  C2s_Get_bag_info: C2s_Get_bag_info;
  C2s_Rsp_Get_bag_info: C2s_Rsp_Get_bag_info;
  C2s_Use_goods: C2s_Use_goods;
  C2s_Rsp_Use_goods: C2s_Rsp_Use_goods;
  C2s_Add_goods: C2s_Add_goods;
  C2s_Rsp_Add_goods: C2s_Rsp_Add_goods;
  S2c_Sync_goods: S2c_Sync_goods;
  C2s_Get_Map_OutDoor_info: C2s_Get_Map_OutDoor_info;
  C2s_Rsp_Get_Map_OutDoor_info: C2s_Rsp_Get_Map_OutDoor_info;
  C2s_Map_Unlock_Block: C2s_Map_Unlock_Block;
  C2s_Rsp_Map_Unlock_Block: C2s_Rsp_Map_Unlock_Block;
  C2s_Plant_seed: C2s_Plant_seed;
  C2s_Rsp_Plant_seed: C2s_Rsp_Plant_seed;
  C2s_Harvest_product: C2s_Harvest_product;
  C2s_Rsp_Harvest_product: C2s_Rsp_Harvest_product;
  C2s_Harvest_product_npc: C2s_Harvest_product_npc;
  C2s_Rsp_Harvest_product_npc: C2s_Rsp_Harvest_product_npc;
  C2s_Reset_block: C2s_Reset_block;
  C2s_Rsp_Reset_block: C2s_Rsp_Reset_block;
  C2s_Set_area_npc: C2s_Set_area_npc;
  C2s_Rsp_Set_area_npc: C2s_Rsp_Set_area_npc;
  C2s_Send_product: C2s_Send_product;
  C2s_Rsp_Send_product: C2s_Rsp_Send_product;
  S2c_Sync_Currency: S2c_Sync_Currency;
  S2c_Notice_offline_reward: S2c_Notice_offline_reward;
  C2s_Get_Piggy_reward: C2s_Get_Piggy_reward;
  C2s_Rsp_Get_Piggy_reward: C2s_Rsp_Get_Piggy_reward;
  Guest_Collection: Guest_Collection;
  C2s_guest_collection: C2s_guest_collection;
  C2s_Rsp_guest_collection: C2s_Rsp_guest_collection;
  C2s_guest_collection_update: C2s_guest_collection_update;
  C2s_Rsp_guest_collection_update: C2s_Rsp_guest_collection_update;
  C2s_Lottery_Start: C2s_Lottery_Start;
  C2s_Rsp_Lottery_Start: C2s_Rsp_Lottery_Start;
  C2s_Lottery_Confirm: C2s_Lottery_Confirm;
  C2s_Rsp_Lottery_Confirm: C2s_Rsp_Lottery_Confirm;
  Task_Info: Task_Info;
  C2s_Task_Get_Info: C2s_Task_Get_Info;
  C2s_Rsp_Task_Get_Info: C2s_Rsp_Task_Get_Info;
  C2s_Task_reward: C2s_Task_reward;
  C2s_Rsp_Task_reward: C2s_Rsp_Task_reward;
  C2s_Task_submit: C2s_Task_submit;
  C2s_Rsp_Task_submit: C2s_Rsp_Task_submit;
  S2c_Task_Update: S2c_Task_Update;
  C2s_Fin_Guide: C2s_Fin_Guide;
  C2s_Rsp_Fin_Guide: C2s_Rsp_Fin_Guide;
  MiniGameInfo: MiniGameInfo;
  C2s_Get_MiniGame_Times: C2s_Get_MiniGame_Times;
  C2s_Rsp_Get_MiniGame_Times: C2s_Rsp_Get_MiniGame_Times;
  C2s_MiniGame_Start: C2s_MiniGame_Start;
  C2s_Rsp_MiniGame_Start: C2s_Rsp_MiniGame_Start;
  C2s_MiniGame_Merge2_Result: C2s_MiniGame_Merge2_Result;
  C2s_Rsp_MiniGame_Merge2_Result: C2s_Rsp_MiniGame_Merge2_Result;
  C2s_MiniGame_Match3_Result: C2s_MiniGame_Match3_Result;
  C2s_Rsp_MiniGame_Match3_Result: C2s_Rsp_MiniGame_Match3_Result;
  C2s_Use_exp_card: C2s_Use_exp_card;
  C2s_Rsp_Use_exp_card: C2s_Rsp_Use_exp_card;
  C2s_Store_buy: C2s_Store_buy;
  C2s_Rsp_Store_buy: C2s_Rsp_Store_buy;
  S2c_Sync_store_back: S2c_Sync_store_back;
  C2s_Mall_data: C2s_Mall_data;
  C2s_Rsp_Mall_data: C2s_Rsp_Mall_data;
  S2c_Sync_mall_data_item: S2c_Sync_mall_data_item;
  Rank_Data: Rank_Data;
  C2s_Get_rank: C2s_Get_rank;
  C2s_Rsp_Get_rank: C2s_Rsp_Get_rank;
  C2s_Get_DailyRank: C2s_Get_DailyRank;
  C2s_Rsp_Get_DailyRank: C2s_Rsp_Get_DailyRank;
  C2s_Jump_task: C2s_Jump_task;
  C2s_Rsp_Jump_task: C2s_Rsp_Jump_task;
  C2s_Upgrade_seed: C2s_Upgrade_seed;
  C2s_Rsp_Upgrade_seed: C2s_Rsp_Upgrade_seed;
  C2s_purchase_order: C2s_purchase_order;
  C2s_Rsp_purchase_order: C2s_Rsp_purchase_order;
  C2s_google_pay_back: C2s_google_pay_back;
  C2s_Rsp_google_pay_back: C2s_Rsp_google_pay_back;
  C2s_sdk_pay_back: C2s_sdk_pay_back;
  C2s_Rsp_sdk_pay_back: C2s_Rsp_sdk_pay_back;
  C2s_pay_write_off: C2s_pay_write_off;
  C2s_Rsp_pay_write_off: C2s_Rsp_pay_write_off;
  Achievement_Data: Achievement_Data;
  C2s_Get_achievement: C2s_Get_achievement;
  C2s_Rsp_Get_achievement: C2s_Rsp_Get_achievement;
  C2s_Achievement_reward: C2s_Achievement_reward;
  C2s_Rsp_Achievement_reward: C2s_Rsp_Achievement_reward;
  S2c_Sync_achievement: S2c_Sync_achievement;
  C2s_Get_Server_Conf: C2s_Get_Server_Conf;
  C2s_Rsp_Get_Server_Conf: C2s_Rsp_Get_Server_Conf;
  C2s_Use_gift_code: C2s_Use_gift_code;
  C2s_Rsp_Use_gift_code: C2s_Rsp_Use_gift_code;
  DailyTimes: DailyTimes;
  C2s_Get_daily_times: C2s_Get_daily_times;
  C2s_Rsp_Get_daily_times: C2s_Rsp_Get_daily_times;
  C2s_Get_drumstick_day: C2s_Get_drumstick_day;
  C2s_Rsp_Get_drumstick_day: C2s_Rsp_Get_drumstick_day;
  C2s_Get_Ad_Weekly: C2s_Get_Ad_Weekly;
  C2s_Rsp_Get_Ad_Weekly: C2s_Rsp_Get_Ad_Weekly;
  C2s_Ad_Weekly_reward: C2s_Ad_Weekly_reward;
  C2s_Rsp_Ad_Weekly_reward: C2s_Rsp_Ad_Weekly_reward;
  C2s_Kobu_money_info: C2s_Kobu_money_info;
  C2s_Rsp_Kobu_money_info: C2s_Rsp_Kobu_money_info;
  C2s_Reward_kobu_money: C2s_Reward_kobu_money;
  C2s_Rsp_Reward_kobu_money: C2s_Rsp_Reward_kobu_money;
  C2s_Guest_speed: C2s_Guest_speed;
  C2s_Rsp_Guest_speed: C2s_Rsp_Guest_speed;
  C2s_Get_StarLevel_Reward: C2s_Get_StarLevel_Reward;
  C2s_Rsp_Get_StarLevel_Reward: C2s_Rsp_Get_StarLevel_Reward;
  Package: Package;
  Goods: Goods;
  Playinfo: Playinfo;
  NewPTask: NewPTask;
  Db_info: Db_info;
  Mall_Data: Mall_Data;
  Mail: Mail;
  DailyTaskItem: DailyTaskItem;
  DailyTask: DailyTask;
  Month_card_data: Month_card_data;
  MassifBlock: MassifBlock;
  RoleSkill: RoleSkill;
  Role: Role;
  CD: CD;
  LandAreaInfo: LandAreaInfo;
  LotteryInfo: LotteryInfo;
  RoomCave: RoomCave;
  GuestInfo: GuestInfo;
  StaffSkill: StaffSkill;
  StaffInfo: StaffInfo;
  StaffSkillPro: StaffSkillPro;
  /**
   * Keys are case-sensitive and follow the interface names, including those that begin with a
   * small letter.
   */
  orderInfo: orderInfo;
  buffetMenu: buffetMenu;
  MutualaidData: MutualaidData;
  C2s_Get_Staff_Info: C2s_Get_Staff_Info;
  C2s_Rsp_Get_Staff_Info: C2s_Rsp_Get_Staff_Info;
  C2s_Get_Order_Line: C2s_Get_Order_Line;
  C2s_Rsp_Get_Order_Line: C2s_Rsp_Get_Order_Line;
  C2s_Guest_Take_Order: C2s_Guest_Take_Order;
  C2s_Rsp_Guest_Take_Order: C2s_Rsp_Guest_Take_Order;
  C2s_Guest_Order_Over: C2s_Guest_Order_Over;
  C2s_Rsp_Guest_Order_Over: C2s_Rsp_Guest_Order_Over;
  C2s_unlock_facility: C2s_unlock_facility;
  C2s_Rsp_unlock_facility: C2s_Rsp_unlock_facility;
  C2s_unlock_menu: C2s_unlock_menu;
  C2s_Rsp_unlock_menu: C2s_Rsp_unlock_menu;
  C2s_clean_desk: C2s_clean_desk;
  C2s_Rsp_clean_desk: C2s_Rsp_clean_desk;
  C2s_set_facility_show: C2s_set_facility_show;
  C2s_Rsp_set_facility_show: C2s_Rsp_set_facility_show;
  C2s_Test_add_star: C2s_Test_add_star;
  C2s_Rsp_Test_add_star: C2s_Rsp_Test_add_star;
  C2s_Test_guest_over_order: C2s_Test_guest_over_order;
  C2s_Rsp_Test_guest_over_order: C2s_Rsp_Test_guest_over_order;
  C2s_Hire_Staff: C2s_Hire_Staff;
  C2s_Rsp_Hire_Staff: C2s_Rsp_Hire_Staff;
  S2c_Sync_hire_staff: S2c_Sync_hire_staff;
  C2s_Staff_To_Work: C2s_Staff_To_Work;
  C2s_Rsp_Staff_To_Work: C2s_Rsp_Staff_To_Work;
  C2s_Staff_Level_Up: C2s_Staff_Level_Up;
  C2s_Rsp_Staff_Level_Up: C2s_Rsp_Staff_Level_Up;
  C2s_Staff_Skill_ProUp: C2s_Staff_Skill_ProUp;
  C2s_Rsp_Staff_Skill_ProUp: C2s_Rsp_Staff_Skill_ProUp;
  C2s_Test_staff_skill: C2s_Test_staff_skill;
  C2s_Rsp_Test_staff_skill: C2s_Rsp_Test_staff_skill;
  C2s_Set_buffet_menu_show: C2s_Set_buffet_menu_show;
  C2s_Rsp_Set_buffet_menu_show: C2s_Rsp_Set_buffet_menu_show;
  C2s_Reset_help_buffet_menu: C2s_Reset_help_buffet_menu;
  C2s_Rsp_Reset_help_buffet_menu: C2s_Rsp_Reset_help_buffet_menu;
  C2s_Help_buffet_menu: C2s_Help_buffet_menu;
  C2s_Rsp_Help_buffet_menu: C2s_Rsp_Help_buffet_menu;
  C2s_Set_help_buffet_menu: C2s_Set_help_buffet_menu;
  C2s_Rsp_Set_help_buffet_menu: C2s_Rsp_Set_help_buffet_menu;
  S2c_Show_mutualaid: S2c_Show_mutualaid;
  C2s_Get_mutual_aid: C2s_Get_mutual_aid;
  C2s_Rsp_Get_mutual_aid: C2s_Rsp_Get_mutual_aid;
  C2s_Guest_play: C2s_Guest_play;
  C2s_Rsp_Guest_play: C2s_Rsp_Guest_play;
  C2s_Guest_Watch: C2s_Guest_Watch;
  C2s_Rsp_Guest_Watch: C2s_Rsp_Guest_Watch;
  C2s_Guest_Drink: C2s_Guest_Drink;
  C2s_Rsp_Guest_Drink: C2s_Rsp_Guest_Drink;
  C2s_Pickup_durmsticks: C2s_Pickup_durmsticks;
  C2s_Rsp_Pickup_durmsticks: C2s_Rsp_Pickup_durmsticks;
  Ledger: Ledger;
  C2s_Get_Ledger: C2s_Get_Ledger;
  C2s_Rsp_Get_Ledger: C2s_Rsp_Get_Ledger;
  ResearchMenu: ResearchMenu;
  C2s_Get_Research_info: C2s_Get_Research_info;
  C2s_Rsp_Get_Research_info: C2s_Rsp_Get_Research_info;
  C2s_Get_research_matrial_info: C2s_Get_research_matrial_info;
  C2s_Rsp_Get_research_matrial_info: C2s_Rsp_Get_research_matrial_info;
  C2s_Research_menu: C2s_Research_menu;
  C2s_Rsp_Research_menu: C2s_Rsp_Research_menu;
  C2s_Set_Recommend_Menu: C2s_Set_Recommend_Menu;
  C2s_Rsp_Set_Recommend_Menu: C2s_Rsp_Set_Recommend_Menu;
  C2s_Exchange_Research_menu: C2s_Exchange_Research_menu;
  C2s_Rsp_Exchange_Research_menu: C2s_Rsp_Exchange_Research_menu;
  C2s_Buy_Research_menu: C2s_Buy_Research_menu;
  C2s_Rsp_Buy_Research_menu: C2s_Rsp_Buy_Research_menu;
  Seven_Sign_Award: Seven_Sign_Award;
  C2s_Rsp_Seven_sign_data: C2s_Rsp_Seven_sign_data;
  C2s_Seven_sign_data: C2s_Seven_sign_data;
  C2s_Seven_sign: C2s_Seven_sign;
  C2s_Rsp_Seven_sign: C2s_Rsp_Seven_sign;
  C2s_Get_Activity_fc: C2s_Get_Activity_fc;
  C2s_Rsp_Get_Activity_fc: C2s_Rsp_Get_Activity_fc;
  C2s_Reward_Activity_fc: C2s_Reward_Activity_fc;
  C2s_Rsp_Reward_Activity_fc: C2s_Rsp_Reward_Activity_fc;
  C2s_Exchange_activity_item: C2s_Exchange_activity_item;
  C2s_Rsp_Exchange_activity_item: C2s_Rsp_Exchange_activity_item;
  TraderChangeItem: TraderChangeItem;
  C2s_Get_Trader_Info: C2s_Get_Trader_Info;
  C2s_Rsp_Get_Trader_Info: C2s_Rsp_Get_Trader_Info;
  C2s_Buy_Trader_Id: C2s_Buy_Trader_Id;
  C2s_Rsp_Buy_Trader_Id: C2s_Rsp_Buy_Trader_Id;
}
