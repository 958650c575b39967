/**
 * The columns of every content table, in the order of its document, and the type of its rows where code names it.
 * What a column's name doesn't say stands behind it.
 */
import { each, goods, number, numbers, picture, rowOf, rowsOf, textKey, word } from './cells';
import type { RowOf } from './table';

const icons = 'icons_new/';
const faces = 'restaurant/guest/';
const staffFaces = 'restaurant/staff/';

// ---- Goods ----

/** Everything that has a name: currencies, goods, seeds, staff, guests, facilities, menus, decorations … */
export const itemColumns = {
  id: number('编号'),
  type: rowOf('itemType', '类型'),
  nameSe: word('名称备注'),
  descSe: word('描述备注'),
  icon_0: word('图标'), // a picture in the folder of its kind; the check knows which
  name: textKey('名称'),
  desc: textKey('描述'),
  get: numbers('获得方式'), // ways to get it, as in getType
};
export type ItemRow = RowOf<typeof itemColumns>;

export const itemTypeColumns = { typeId: number('类型'), name: word('名称'), ENname: textKey('名称文本') };

/** What the bag can hold. */
export const packageColumns = {
  id: rowOf('item', '物品'),
  name: textKey('名称'),
  farmType: number('所属区域'), // 1 to 4 the lands, 5 props, 6 lanterns, 7 research menus
  itemType: number('物品种类'), // 1 seed, 2 product, 3 prop, 4 lantern, 5 research menu
  mType: number('子类'), // 2: the workshop can process it
  sType: number('细类'),
  mostValue: number('持有上限'), // -1 no limit
  image_1: picture(icons, '图片'),
  show: number('是否显示'), // 1 listed in the bag
};
export type PackageRow = RowOf<typeof packageColumns>;

// ---- Farm ----

export const gridColumns = {
  gridId: number('地块'),
  block: number('所属土地'), // 1 vegetable field, 2 orchard, 3 fish pond, 4 pasture
  seedType: number('可种类型'),
  unlockStar: number('解锁星级'),
};
export type GridRow = RowOf<typeof gridColumns>;

export const seedColumns = {
  seedId: rowOf('item', '种子'),
  name: textKey('名称'),
  seedType: number('种子类型'), // 1 field, 2 paddy, 3 vine, 4 fruit tree, 5 fruit field, 6 fish, 7 livestock, 8 fruit vine
  product_1: rowOf('product_1', '产出1'),
  value_1: number('产量1'),
  product_2: rowOf('product_1', '产出2'),
  value_2: number('产量2'),
  product_3: rowOf('product_1', '产出3'),
  value_3: number('产量3'),
  desc: textKey('描述'),
  getType: number('获得方式'),
  unlockStar: number('解锁星级'),
  time: number('生长时间'), // seconds
  grow_0: word('生长中'), // crop frame while growing
  grow_2: word('成熟'), // crop frame when ripe
  grow_3: word('幼年动画'),
  grow_4: word('成年动画'),
  showOrder: number('显示顺序'),
  go: number('跳转'),
};

/** Time levels are paid with sunshine, yield levels with water. */
export const upgradeSeedColumns = {
  seedId: rowOf('seed', '种子'),
  ...each(['tLevel_1', 'tLevel_2', 'tLevel_3', 'tLevel_4', 'tLevel_5'], numbers('时间等级', 3)),
  tGetStar: number('时间升级得星'),
  ...each(['pLevel_1', 'pLevel_2', 'pLevel_3', 'pLevel_4', 'pLevel_5'], numbers('产量等级', 3)),
  pGetStar: number('产量升级得星'),
};

/** Ingredients: what the farm and the workshop give. */
export const product1Columns = {
  productId: rowOf('item', '材料'),
  name: textKey('名称'),
  desc: textKey('描述'),
  price: number('价格'),
  getStar: number('获得星级'),
  image_1: picture(icons, '图片'),
  go: number('跳转'),
  image_2: picture(icons, '剪影'),
  tip_1: textKey('研究提示1'),
  tip_2: textKey('研究提示2'),
};

/** What the workshop makes of a product. */
export const product2Columns = {
  productId: rowOf('product_1', '原料'),
  name: textKey('名称'),
  productType: number('类型'),
  cost: number('消耗'),
  product_1: rowOf('product_1', '产出1'),
  value_1: number('产量1'),
  product_2: rowOf('product_1', '产出2'),
  value_2: number('产量2'),
  product_3: rowOf('product_1', '产出3'),
  value_3: number('产量3'),
  desc: textKey('描述'),
  getType: number('获得方式'),
  unlockStar: number('解锁星级'),
  time: number('加工时间'), // seconds
  grow_0: word('加工中'),
  grow_2: word('完成'),
};
export type Product2Row = RowOf<typeof product2Columns>;

// ---- Kitchen ----

const ingredients = ['1', '2', '3', '4', '5', '6'] as const;

export const menuColumns = {
  id: rowOf('item', '菜谱'),
  getType: number('获得方式'), // 1 bought, 2 wheel, 3 TV lottery, 10 part of a set meal, 41 research, 2100020001 fragments
  mType: number('菜谱类型'), // 1 single, 2 several, 3 set meal, 4 hot pot, 5 buffet, 6 drink
  sType: number('细类'),
  event: number('活动'), // 2 holiday menu
  time: number('烹饪时间'), // seconds; -1 in a set meal: the sum of its parts
  price: number('售价'),
  unlockStar: number('解锁星级'),
  expend: number('学习价格'), // gold, or menu fragments
  price3: number('备用价格3'),
  price4: number('备用价格4'),
  cooking: number('烹饪方式'), // kind of hearth: 3 pot, 6 grill, 7 wok, 8 steamer, 23 drinks
  name: word('菜名'),
  ...each(
    ingredients.map((n) => `productId_${n}` as const),
    rowOf('product_1', '食材'),
  ),
  ...each(
    ingredients.map((n) => `value_${n}` as const),
    number('食材数量'),
  ),
  image_1: picture('restaurant/icon/', '图片'),
  image_2: word('图片2'),
  showType: number('分页'), // 1 hall, 2 group meals, 3 hot pot, 4 buffet, 5 drinks; 0 not listed
  showType_2: number('子分页'),
  getStar: number('获得星级'),
  desc: textKey('描述'),
  makeTime: number('学习时间'), // seconds
  setMune: rowsOf('menu_1', '套餐组合'),
};
export type MenuRow = RowOf<typeof menuColumns>;

export const menuShowColumns = {
  showType: number('分页'),
  typeNameSe: word('名称备注'),
  typeName: textKey('名称'),
};

export const unlockBuffetColumns = { buffetId: number('餐位'), unlockStar: number('解锁星级') };

/** Which teas are poured, by how many the player owns. */
export const ownMenu2Columns = {
  id: number('编号'),
  menuNum: number('拥有茶饮数'),
  ...each(['weight_1', 'weight_2', 'weight_3', 'weight_4', 'weight_5'], number('权重')),
};

/** Incomplete recipes: researched until the drink or dish is known. */
export const kobuDrinkColumns = {
  id: rowOf('item', '残谱'),
  level: word('品级'), // "S", "A" or "B"
  menuId: rowOf('menu_1', '菜谱'),
  name: word('名称'),
  nameHide: number('是否隐藏名称'), // 1: shown under the dish's name
  spend: number('研究花费'), // gold
  exchange: goods('兑换所得'),
  buyShow: number('是否出售'), // 1 offered for sale
  buy: goods('售价'),
  ...each(
    ingredients.map((n) => `pName_${n}` as const),
    word('食材名'),
  ),
  ...each(
    ingredients.map((n) => `productId_${n}` as const),
    rowOf('product_1', '食材'),
  ),
  ...each(
    ingredients.map((n) => `value_${n}` as const),
    number('食材数量'),
  ),
};
export type KobuDrinkRow = RowOf<typeof kobuDrinkColumns>;

export const drinkExchangeColumns = {
  id: number('编号'),
  itemType: number('类型'),
  level: word('品级'),
  reward: goods('兑换所得'),
};

// ---- Guests ----

export const guestColumns = {
  id: rowOf('item', '客人'),
  mType: number('组类型'), // 1 ordinary, 2 set meal, 3 hot pot, 4 buffet
  sType: number('细类'),
  showType: number('图鉴分组'), // 1 to 3; 0 not collected
  name: textKey('名称'),
  desc: textKey('描述'),
  time_1: number('排队耐心'), // seconds, as the next three
  time_2: number('等菜耐心'),
  time_3: number('用餐时间'),
  time_4: number('喝茶时间'),
  unlockStar: number('解锁星级'),
  getStar: number('获得星级'),
  getPop: number('获得人气'),
  guest_inf_1: rowOf('guest_inf_1', '口味'),
  guest_inf_2: rowOf('guest_inf_2', '爱好'),
  playPro: number('游玩概率'),
  image_1: word('动画'),
  icon: picture(faces, '头像'),
  setGuest: rowsOf('guest_inf', '组员'),
};
export type GuestRow = RowOf<typeof guestColumns>;

export const tasteColumns = {
  id: number('编号'),
  tasteType: number('口味类型'),
  descSe: word('备注'),
  taste_1: number('酸'),
  taste_2: number('甜'),
  taste_3: number('辣'),
  moneyBuff: number('收入加成'),
  moneyBuff2: number('收入加成2'),
  image_1: word('图片'),
  desc: textKey('描述'),
};

export const hobbyColumns = {
  id: number('编号'),
  playType: number('娱乐类型'),
  descSe: word('备注'),
  time_1: number('游玩时间'), // seconds
  moneyBuff: number('收入加成'),
  playId: rowOf('position', '游玩地点'),
  image_1: word('图片'),
  desc: textKey('描述'),
};

/** How fast guests come from a star count on: five pairs of a weight and seconds. */
export const guestAppearColumns = {
  id: number('编号'),
  star: number('星级'),
  ...each(['timeInt_1', 'timeInt_2', 'timeInt_3', 'timeInt_4', 'timeInt_5'], numbers('权重与间隔', 2)),
};

export const drumstickColumns = {
  star: number('星级'),
  time: number('向日葵时间'),
  popvalue: number('人气上限'),
  drumvalue: number('击鼓人气'),
};

// ---- Staff ----

export const staffColumns = {
  id: rowOf('item', '员工'),
  staffType: number('职业'), // role kinds: 1 cook, 2 waiter, 3 door waiter, 4 cleaner, 5 drummer …
  name: textKey('名称'),
  getType: number('获得方式'), // 1 hired with gold, 31 by rewarded videos
  image_1: word('形象'),
  restPos: rowOf('position', '休息点'),
  workpriority: numbers('清洁区域顺序'),
  workType: number('工作设施类型'),
  waitTime: number('等待时间'),
  workSpeed: number('移动速度'),
  workTime: number('工作时间'),
  desc: textKey('描述'),
  levle: number('等级'),
  taste_1: number('酸'),
  taste_2: number('甜'),
  taste_3: number('辣'),
  aSkill: rowOf('aSkill', '天赋'),
  bSkill: rowOf('bSkill', '技能'),
  getStar: number('获得星级'),
  unlockStar: number('解锁星级'),
  hire: number('招募价格'), // gold, or how many videos
  getTime: number('到岗时间'), // seconds
  icon: picture(staffFaces, '头像'),
  showType: number('分页'),
  showOrder: number('显示顺序'),
  addpost: textKey('岗位不足提示'),
  getExp: textKey('经验来源'),
  jobSe: word('职业备注'),
  hireConSe: word('招募条件备注'),
  hireCon: textKey('招募条件'),
  job: textKey('职业'),
};

export const staffShowColumns = {
  showType: number('分页'),
  typeNameSe: word('名称备注'),
  showOrder: number('显示顺序'),
  typeName: textKey('名称'),
};

/** Talents: always on. */
export const talentColumns = {
  id: number('天赋'),
  type: number('类型'),
  skillLevel: number('等级'),
  descSe: word('备注'),
  value: number('数值'),
  desc: textKey('描述'),
};

/** Skills: switch on and off in cycles, and grow with use. */
export const skillColumns = {
  id: number('技能'),
  type: number('类型'),
  skillLevel: number('等级'),
  descSe: word('备注'),
  value_1: number('数值1'),
  value_2: number('数值2'),
  getStar: number('获得星级'),
  skillDescSe: word('经验备注'),
  skillDesc: textKey('经验描述'),
  desc: textKey('描述'),
  star3: number('升级得星'),
  value_3: number('数值3'),
  upValue_3: number('数值3上限'),
  downValue_3: number('数值3下限'),
  Condition_1: number('条件1'),
  Condition_2: number('条件2'),
  money_1: number('花费1'),
  money_2: number('花费2'),
  mostLevle: number('最高等级'),
};

const skillLevels = [
  ...['level_0', 'level_1', 'level_2', 'level_3', 'level_4', 'level_5', 'level_6'],
  ...['level_7', 'level_8', 'level_9', 'level_10', 'level_11', 'level_12', 'level_13'],
  ...['level_14', 'level_15', 'level_16', 'level_17', 'level_18', 'level_19', 'level_20'],
] as `level_${number}`[];

/** Each level: the skill's value, the experience to reach it, the diamonds that this costs. */
export const skillLadderColumns = {
  id: rowOf('bSkill', '技能'),
  mostLevle: number('最高等级'),
  ...each(skillLevels, numbers('等级', 3)),
};
export type SkillLadderRow = RowOf<typeof skillLadderColumns>;

// ---- Places ----

export const positionColumns = {
  id: number('位置'),
  type: number('设施类型'),
  mapType: number('地图'), // 1 farm, 2 restaurant
  nameSe: word('名称备注'),
  showType: number('分页'),
  showOrder: number('显示顺序'),
  faNum: number('容量'), // seats or posts
  icon: word('未解锁图片'), // empty: not shown while locked
  name: textKey('名称'),
  versionControl: number('渠道'), // 0 nowhere, 1 home, 2 abroad, 3 everywhere
};
export type PositionRow = RowOf<typeof positionColumns>;

/** One level of one position. */
export const facilityColumns = {
  id: rowOf('item', '设施'),
  name: word('名称'),
  deskLevel: number('等级'),
  position: rowOf('position', '位置'),
  desc: textKey('描述'),
  fa_buff: rowsOf('facility_buff', '效果'),
  name3: word('备注'),
  getStar: number('获得星级'),
  unlocktStar: number('解锁星级'),
  buyMoney: number('价格'),
  clean: number('几餐后清洁'), // 0 never
  showType: number('外观类型'),
  ...each(['image_1', 'image_2', 'image_3', 'image_4', 'image_5'], word('图片')),
  icon: word('图标'),
  versionControl: number('渠道'),
};
export type FacilityRow = RowOf<typeof facilityColumns>;

export const facilityBuffColumns = {
  id: number('效果'),
  buffType: number('类型'),
  descSe: word('备注'),
  value: number('数值'), // below 1 a share, else an amount
  desc: textKey('描述'),
};

export const facilityShowColumns = {
  showType: number('分页'),
  nameSe: word('名称备注'),
  showOrder: number('显示顺序'),
  typeName: textKey('名称'),
};

/** Spots for decorations. */
export const locationColumns = {
  id: number('装饰点'),
  mapType: number('地图'),
  Oid: rowOf('decoration', '默认装饰'),
  nameSe: word('名称备注'),
  pieces: number('块数'), // 0 drawn by its marker, 1 one scene piece, n pieces numbered from 1
};

export const decorationColumns = {
  id: rowOf('item', '装饰'),
  showList: rowsOf('location', '可放位置'),
  nameSe: word('名称备注'),
  getType: number('获得方式'), // 1 shop, 21 event
  price: number('价格'),
  cType: rowOf('item', '货币'), // 0 free from the start
  unlockStar: number('解锁星级'),
  addStar: number('增加星级'),
  image: word('图片'),
  showOrder: number('显示顺序'),
  type: number('商店分页'), // 1 to 7
  versionControl: number('渠道'),
};

// ---- Progress ----

/** Tutorial steps. */
export const guideColumns = {
  ID: number('步骤'),
  type: number('类型'),
  des: textKey('文本'),
  param: word('参数'),
};
export type GuideRow = RowOf<typeof guideColumns>;

export const taskColumns = {
  id: number('任务'),
  type: number('类型'),
  group: number('组'),
  condition: number('条件'),
  cValue: number('条件值'),
  target: number('目标类型'),
  descSe: word('描述备注'),
  mParam: word('主参数'),
  sParam: word('子参数'),
  value: number('目标值'),
  go: number('跳转'),
  label: rowOf('item', '目标物品'),
  reward: goods('奖励'),
  ad: number('视频加成'),
  icon: word('图标'), // in the folder of the kind of `label`
  targetDes: textKey('描述'), // "%d" stands for the name of `label`
  check: number('校验'),
};
export type TaskRow = RowOf<typeof taskColumns>;

export const dailyTaskColumns = {
  id: number('任务'),
  type: number('类型'),
  target: number('目标类型'),
  CNdes: word('描述备注'),
  mParam: word('主参数'),
  sParam: word('子参数'),
  value: number('目标值'),
  point: number('活跃点'),
  go: number('跳转'),
  version: number('版本'),
  ENdes: textKey('描述'),
  open: number('开启'),
  reward: goods('奖励'),
  starUnclock: number('解锁星级'),
  versionControl: number('渠道'),
};
export type DailyTaskRow = RowOf<typeof dailyTaskColumns>;

export const dailyRewColumns = {
  id: number('宝箱'),
  point: number('活跃点'),
  reward: goods('奖励'),
  ad: number('视频加成'),
};

/** Gold of the daily chests by stars. */
export const dailyRew2Columns = {
  star: number('星级'),
  point1: number('5分钟收入'),
  point2: number('10分钟收入'),
  point3: number('15分钟收入'),
};

export const achievementColumns = {
  id: number('成就'),
  type: number('类型'),
  condition: number('条件'),
  cValue: number('条件值'),
  group: number('组'),
  target: number('目标类型'),
  CNdes: word('描述备注'),
  mParam: word('主参数'),
  sParam: word('子参数'),
  value: number('目标值'),
  reward: goods('奖励'),
  ad: number('视频加成'),
  ENdes: textKey('描述'),
};
export type AchievementRow = RowOf<typeof achievementColumns>;

export const kobuLevelColumns = {
  level: number('等级'),
  star: number('所需星级'),
  icon: word('图标'),
  func: rowsOf('module', '开放功能'),
  reward: goods('奖励'),
};

/** Features that star levels open. */
export const moduleColumns = {
  id: number('功能'),
  type: number('类型'),
  name: word('名称备注'),
  desc: word('描述备注'),
  icon: picture(icons, '图标'),
  go: number('跳转'),
  ENname: textKey('名称'),
  ENdesc: textKey('描述'),
  star: number('星级'),
  versionControl: number('渠道'),
};

/** What a new player starts with. */
export const initConfigColumns = {
  id: number('编号'),
  type: number('类型'),
  param: number('参数'),
  value: number('数值'),
  name: word('名称'),
};

// ---- Shop and events ----

export const storeColumns = {
  id: number('商品'),
  type: number('分类'), // 1 currencies, 2 goods
  goods: rowOf('item', '物品'),
  name: word('组'),
  count: number('数量'),
  price: number('价格'),
  currencytype: number('货币类型'), // 1 money, 2 and 3 diamonds
  show: number('是否显示'),
  icon: word('图标'),
  storeID: word('商店商品号'),
  adValue: number('视频数'),
  time: number('冷却时间'), // seconds
  countUp: number('数量加成'),
  versionControl: number('渠道'),
  showType: number('显示类型'),
};
export type StoreRow = RowOf<typeof storeColumns>;

export const rechargeConfigColumns = {
  activityId: number('活动'),
  id: rowOf('item', '礼包'),
  name: word('名称'),
  reward: goods('内容'),
};

export const rechargeColumns = {
  id: number('编号'),
  acitivityId: number('活动'),
  name: word('名称'),
  Available: number('可购次数'),
  show: number('是否显示'),
  icon: word('图标'),
  storeID: word('商店商品号'),
  Time1: number('开始时间'),
  Time2: number('结束时间'),
  discount: number('折扣'),
};

export const kobuGiftColumns = {
  id: number('特权'),
  name: word('名称备注'),
  adValue: number('视频数'),
  reward: goods('奖励'),
  ENname: textKey('名称'),
};

export const sevenDaysColumns = {
  day: number('天'),
  reward: goods('奖励'),
  icon: word('图标'),
  name: word('名称'),
};

/** Prizes of the lucky wheel. */
export const luckyGiftColumns = {
  id: number('编号'),
  type: rowOf('itemType', '类型'),
  para: rowOf('item', '奖品'),
  value: number('数量'),
  mulStar: number('星级倍数'),
  weight: number('权重'),
  ad: number('视频加成'),
  times: number('次数'),
};
export type LuckyGiftRow = RowOf<typeof luckyGiftColumns>;

export const fiveLotteryColumns = { id: number('编号'), adValue: number('视频数'), use: number('次数') };

/** What a prize that the player has already becomes. */
export const sameRewardColumns = {
  id: number('编号'),
  type: rowOf('itemType', '类型'),
  exchange: rowOf('item', '补偿物品'),
  value: number('数量'),
  name: word('名称'),
};

export const activityExchangeColumns = {
  acitivityId: number('活动'),
  itemId: rowOf('item', '物品'),
  dropItemId: goods('价格'),
  available: number('可兑次数'),
};

/** Places that yield a resource. */
export const adsIconColumns = {
  id: number('编号'),
  adpoint: word('名称备注'),
  icon: word('图标'), // picture names, joined by commas
  type: rowsOf('item', '产出'),
  ENadpoint: textKey('名称'),
  versionControl: number('渠道'),
  go: number('跳转'),
};
export type AdsIconRow = RowOf<typeof adsIconColumns>;

/** Rewarded videos by scene. */
export const videoControlColumns = {
  id: number('编号'),
  key: word('场景'),
  name: word('名称'),
  adVoucher: number('广告券'),
};

export const sendIconColumns = {
  id: number('编号'),
  type: number('类型'),
  CNtitle: word('名称备注'),
  icon: picture(icons, '头像'),
  ENtitle: textKey('名称'),
};
