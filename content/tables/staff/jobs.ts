/*
 * Describes every kind of staff work in one record, `jobs`. Each entry is made by `job`, which
 * stores the role, workplace, page and resting place as given and composes three texts from the
 * job's name and the place's name. The texts are created while the module loads, once per job.
 * Pace, work time and the advice for a full workplace have defaults that single jobs override.
 */
import { facilityCaveType } from '#content/tables/places/facilityKinds';
import { text } from '#content/texts/text';
import { RoleType } from './kinds';
import { staffPage } from './staffPages';

/** A kind of work: who does it, where, and what the staff screen says of it. */
export interface Job {
  /**
   * Not unique to a job: the five kitchen cooks share `RoleType.cook` and differ by `place`. On
   * the land it is the other way round, as `place` is 0 and the role tells the jobs apart.
   */
  role: RoleType;
  /** Kind of the facility that it is done at; 0 on the land. */
  place: number;
  /**
   * A `staffPage` value; the jobs below use kitchen, hall, show and farm.
   */
  page: number;
  /** Where the free hours are spent. */
  rest: number;
  /**
   * The job's name, from the text `job_<name>`.
   */
  title: string;
  /**
   * For a workplace that isn't unlocked yet.
   */
  needs: string;
  /**
   * For a workplace with no free post; it ends with advice on how to get one.
   */
  full: string;
  /**
   * 32 unless the job says otherwise; the cleaner has 50 and the singer 40.
   */
  speed: number;
  /** Seconds that one piece of work takes. */
  seconds: number;
}

/** How a place gets more posts. A stove has one cook at every level. */
const higher = ['升级后可以加人', 'Raise its level to add one.'];
/**
 * Taken by the pot, grill, wok and steam cooks. The tea maker, though a cook too, keeps `higher`.
 * As there, the Chinese words come first and the English second, because `job` picks them by
 * index.
 */
const second = ['再添一个就能加人', 'Add a second one.'];

/**
 * `place`, `page` and `rest` are all plain numbers, so the compiler won't notice if two of them
 * are swapped. The last argument may be left out whole or in part: the cleaner passes speed 50 and
 * 3 seconds and still gets `higher`, while the waiter passes nothing and gets 32, 0 and `higher`.
 */
function job(
  name: string,
  role: RoleType,
  place: number,
  page: number,
  rest: number,
  [zh, en]: [string, string],
  [placeZh, placeEn]: [string, string],
  { speed = 32, seconds = 0, more = higher } = {},
): Job {
  // The text keys contain `name`, so it must be unique; the field hand and the field carrier share
  // a place name but not their keys. English place names bring their own article because they land
  // mid-sentence: the grill cook's full text reads "No free post at the grill. Add a second one."
  return {
    role,
    place,
    page,
    rest,
    speed,
    seconds,
    title: text(`job_${name}`, zh, en),
    needs: text(`jobNeeds_${name}`, `需要先解锁${placeZh}`, `Needs ${placeEn} first`),
    full: text(
      `jobFull_${name}`,
      `${placeZh}的岗位满了，${more[0]}`,
      `No free post at ${placeEn}. ${more[1]}`,
    ),
  };
}

/**
 * Ids for `rest`. This one serves the pot and grill cooks and everyone on the farm page.
 */
const spring = 150001;
/**
 * For the wok and steam cooks and the waiter.
 */
const porch = 150002;
/**
 * For the host and the drummer.
 */
const hammock = 150003;
/**
 * For the cleaner and the three kitchen hands.
 */
const woodpile = 150004;
/**
 * For the tea maker, singer, tea seller and inventor.
 */
const terrace = 150005;

/**
 * Each key is repeated as the first argument, and nothing checks that the two agree. `satisfies`
 * tests every entry against `Job` yet keeps the exact keys, so a misspelt `jobs.` name fails to
 * compile. Jobs on the land pass 0 as the place but still need its name for the texts.
 */
export const jobs = {
  potCook: job(
    'potCook',
    RoleType.cook,
    facilityCaveType.hearth_zhu,
    staffPage.kitchen,
    spring,
    ['汤灶师傅', 'Pot cook'],
    ['汤灶', 'the soup stove'],
    { more: second },
  ),
  grillCook: job(
    'grillCook',
    RoleType.cook,
    facilityCaveType.hearth_kao,
    staffPage.kitchen,
    spring,
    ['烤炉师傅', 'Grill cook'],
    ['烤炉', 'the grill'],
    { more: second },
  ),
  wokCook: job(
    'wokCook',
    RoleType.cook,
    facilityCaveType.hearth_chao,
    staffPage.kitchen,
    porch,
    ['炒锅师傅', 'Wok cook'],
    ['炒灶', 'the wok stove'],
    { more: second },
  ),
  steamCook: job(
    'steamCook',
    RoleType.cook,
    facilityCaveType.hearth_zheng,
    staffPage.kitchen,
    porch,
    ['蒸笼师傅', 'Steam cook'],
    ['蒸灶', 'the steamer'],
    { more: second },
  ),
  teaMaker: job(
    'teaMaker',
    RoleType.cook,
    facilityCaveType.hearth_teaMake,
    staffPage.kitchen,
    terrace,
    ['茶饮师', 'Tea maker'],
    ['茶饮台', 'the tea bench'],
  ),
  waiter: job(
    'waiter',
    RoleType.waiter,
    facilityCaveType.waiterTable,
    staffPage.hall,
    porch,
    ['服务员', 'Waiter'],
    ['服务站', 'the waiters’ station'],
  ),
  doorWaiter: job(
    'doorWaiter',
    RoleType.doorWaiter,
    facilityCaveType.barTable,
    staffPage.hall,
    hammock,
    ['迎宾', 'Host'],
    ['迎宾台', 'the front counter'],
    { seconds: 5 },
  ),
  cleaner: job(
    'cleaner',
    RoleType.cleanWaiter,
    facilityCaveType.cleanTable,
    staffPage.hall,
    woodpile,
    ['保洁员', 'Cleaner'],
    ['保洁站', 'the cleaners’ station'],
    { speed: 50, seconds: 3 },
  ),
  drummer: job(
    'drummer',
    RoleType.drumPlayer,
    facilityCaveType.drum,
    staffPage.show,
    hammock,
    ['鼓手', 'Drummer'],
    ['大鼓', 'the drum'],
  ),
  cutter: job(
    'cutter',
    RoleType.hearthCut,
    facilityCaveType.hearthCut,
    staffPage.kitchen,
    woodpile,
    ['切配工', 'Prep cook'],
    ['砧板台', 'the chopping block'],
  ),
  bowlWasher: job(
    'bowlWasher',
    RoleType.hearthBowl,
    facilityCaveType.hearthBowl,
    staffPage.kitchen,
    woodpile,
    ['洗碗工', 'Dish washer'],
    ['洗碗池', 'the dish sink'],
  ),
  vegetableWasher: job(
    'vegetableWasher',
    RoleType.hearthWash,
    facilityCaveType.hearthWash,
    staffPage.kitchen,
    woodpile,
    ['洗菜工', 'Vegetable washer'],
    ['洗菜池', 'the vegetable sink'],
  ),
  singer: job(
    'singer',
    RoleType.actor,
    facilityCaveType.actorTable,
    staffPage.show,
    terrace,
    ['歌手', 'Singer'],
    ['舞台', 'the stage'],
    {
      speed: 40,
    },
  ),
  fieldHand: job(
    'fieldHand',
    RoleType.farm_man,
    0,
    staffPage.farm,
    spring,
    ['菜农', 'Field hand'],
    ['菜地', 'the vegetable field'],
  ),
  fruitPicker: job(
    'fruitPicker',
    RoleType.fruit_man,
    0,
    staffPage.farm,
    spring,
    ['果农', 'Fruit picker'],
    ['果园', 'the orchard'],
  ),
  fisher: job(
    'fisher',
    RoleType.fish_man,
    0,
    staffPage.farm,
    spring,
    ['渔夫', 'Fisher'],
    ['鱼塘', 'the pond'],
  ),
  herder: job(
    'herder',
    RoleType.breading_man,
    0,
    staffPage.farm,
    spring,
    ['牧人', 'Herder'],
    ['牧场', 'the pasture'],
  ),
  miller: job(
    'miller',
    RoleType.factory_man,
    facilityCaveType.hearth_mian,
    staffPage.farm,
    spring,
    ['磨坊工', 'Miller'],
    ['石磨坊', 'the mill'],
  ),
  fieldCarrier: job(
    'fieldCarrier',
    RoleType.farm_send_man,
    0,
    staffPage.farm,
    spring,
    ['菜地搬运工', 'Field carrier'],
    ['菜地', 'the vegetable field'],
  ),
  fruitCarrier: job(
    'fruitCarrier',
    RoleType.fruit_send_man,
    0,
    staffPage.farm,
    spring,
    ['果园搬运工', 'Orchard carrier'],
    ['果园', 'the orchard'],
  ),
  fishCarrier: job(
    'fishCarrier',
    RoleType.fish_send_man,
    0,
    staffPage.farm,
    spring,
    ['鱼塘搬运工', 'Pond carrier'],
    ['鱼塘', 'the pond'],
  ),
  ranchCarrier: job(
    'ranchCarrier',
    RoleType.breading_send_man,
    0,
    staffPage.farm,
    spring,
    ['牧场搬运工', 'Pasture carrier'],
    ['牧场', 'the pasture'],
  ),
  teaSeller: job(
    'teaSeller',
    RoleType.teaSeller,
    facilityCaveType.hearth_teaSell,
    staffPage.show,
    terrace,
    ['卖茶人', 'Tea seller'],
    ['茶铺', 'the tea counter'],
  ),
  researcher: job(
    'researcher',
    RoleType.researcher,
    facilityCaveType.researchTable,
    staffPage.show,
    terrace,
    ['发明家', 'Inventor'],
    ['研究台', 'the research table'],
  ),
} satisfies Record<string, Job>;
