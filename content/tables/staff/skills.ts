/*
 * Turns one list, `sources`, into two tables with the same ids: `skills` describes each skill with
 * its starting and final value, and `skillLadders` spells out every level with its value and
 * price. `ladder` interpolates the value evenly between the two ends, while the price climbs
 * faster and faster. The number of levels follows from the id through `topLevel`, which both
 * tables use, so they agree on the top. Texts are created as the module loads.
 */
import { round } from '#content/tables/balance';
import { type SkillLadderRow, skillColumns, skillLadderColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** What a skill's third value grows from and to, and which experience it wants. */
interface Source {
  /** The skill's kind, and two digits that count. */
  id: number;
  /**
   * Copied unchanged to the skill's row; only the third value changes with the level.
   */
  value_1: number;
  value_2: number;
  /** Value at level 0 and at the top. */
  from: number;
  /**
   * May be below `from`: skill 601 goes from 90 seconds down to 30, as a shorter wait is better.
   */
  to: number;
  /** The first rise: experience and diamonds; both grow from there. */
  first?: [experience: number, diamonds: number];
  /**
   * Also stored as it is in `descSe`, besides going to `text`.
   */
  zh: string;
  en: string;
  /** How the member gains experience. */
  practice: keyof typeof practice;
}

/**
 * The keys are the allowed values of `Source.practice`. Each pair is Chinese, then English.
 */
const practice = {
  cooking: ['做菜长经验', 'Learns by cooking'],
  carrying: ['上菜长经验', 'Learns by serving'],
  welcoming: ['接待长经验', 'Learns by welcoming guests'],
  cleaning: ['打扫长经验', 'Learns by cleaning'],
  bigMeals: ['做大餐长经验', 'Learns from big meals'],
  dishes: ['备菜长经验', 'Learns dish by dish'],
  praise: ['客人夸奖长经验', 'Learns from praise'],
  drumming: ['敲鼓长经验', 'Learns by drumming'],
  singing: ['唱歌长经验', 'Learns by singing'],
  harvest: ['收获长经验', 'Learns by harvesting'],
  delivery: ['运货长经验', 'Learns by delivering'],
  milling: ['磨坊干活长经验', 'Learns at the mill'],
  tea: ['卖茶长经验', 'Learns by selling tea'],
  research: ['研究长经验', 'Learns by research'],
} as const;

// Called for its effect alone: the skill rows hold just the key `skillPractice_<name>`, so the
// text must be created here. The key has to be spelt as in `skillDesc` below.
for (const [name, [zh, en]] of Object.entries(practice)) text(`skillPractice_${name}`, zh, en);

/**
 * Shared by several sources through a spread. `as const` keeps `practice` a literal; as a plain
 * string it wouldn't fit `Source`.
 */
const cookText = {
  zh: '每隔一阵加快做菜，持续%d秒',
  en: 'Every so often cooks faster for %d seconds',
  practice: 'cooking',
} as const;
/**
 * Here the value shrinks with each level, so harvests come more often.
 */
const harvestText = { zh: '每%d秒收获一次', en: 'Harvests every %d seconds', practice: 'harvest' } as const;
const deliveryText = { zh: '每%d秒送一趟货', en: 'Delivers every %d seconds', practice: 'delivery' } as const;
const welcomeText = { zh: '接待客人快%d', en: 'Welcomes guests %d faster', practice: 'welcoming' } as const;
const cleanText = {
  zh: '每次打扫持续%d秒',
  en: 'Cleans for %d seconds at a stretch',
  practice: 'cleaning',
} as const;
const carryText = {
  zh: '每隔一阵小跑上菜，持续%d秒',
  en: 'Every so often runs for %d seconds',
  practice: 'carrying',
} as const;
const drumText = {
  zh: '敲鼓时每秒增加%d人气',
  en: 'Adds %d popularity with every beat',
  practice: 'drumming',
} as const;

/**
 * The id drives more than identity: 802 splits into type 8 and skill level 2, and its range
 * decides the number of levels. Only 101, 701 and 2001 set their own first price; the others start
 * at 30 experience and 200 diamonds.
 */
const sources: Source[] = [
  { id: 101, value_1: 60, value_2: 0.3, from: 35, to: 135, first: [50, 300], ...cookText },
  { id: 102, value_1: 50, value_2: 0.35, from: 40, to: 140, ...cookText },
  { id: 201, value_1: 60, value_2: 0.3, from: 35, to: 135, ...cookText },
  { id: 202, value_1: 50, value_2: 0.35, from: 40, to: 140, ...cookText },
  { id: 301, value_1: 60, value_2: 0.3, from: 35, to: 135, ...cookText },
  { id: 302, value_1: 50, value_2: 0.35, from: 40, to: 140, ...cookText },
  { id: 401, value_1: 60, value_2: 0.3, from: 35, to: 135, ...cookText },
  { id: 402, value_1: 50, value_2: 0.35, from: 40, to: 140, ...cookText },
  {
    id: 501,
    value_1: 0,
    value_2: 0,
    from: 0.1,
    to: 0.4,
    zh: '套餐和火锅做得快%d',
    en: 'Set meals and hot pots cook %d faster',
    practice: 'bigMeals',
  },
  {
    id: 601,
    value_1: 0.2,
    value_2: 30,
    from: 90,
    to: 30,
    zh: '每隔%d秒，全厨房加速30秒',
    en: 'Every %d seconds the whole kitchen speeds up for half a minute',
    practice: 'dishes',
  },
  { id: 701, value_1: 0, value_2: 0, from: 0.06, to: 0.51, first: [5, 50], ...welcomeText },
  { id: 702, value_1: 0, value_2: 0, from: 0.1, to: 0.55, ...welcomeText },
  { id: 801, value_1: 60, value_2: 0, from: 50, to: 150, ...cleanText },
  { id: 802, value_1: 50, value_2: 0, from: 55, to: 170, ...cleanText },
  { id: 803, value_1: 50, value_2: 0, from: 60, to: 190, ...cleanText },
  { id: 901, value_1: 60, value_2: 0.5, from: 30, to: 100, ...carryText },
  { id: 902, value_1: 50, value_2: 0.5, from: 35, to: 120, ...carryText },
  { id: 1101, value_1: 0, value_2: 0, from: 30, to: 12, ...harvestText },
  { id: 1201, value_1: 0, value_2: 0, from: 30, to: 12, ...harvestText },
  { id: 1301, value_1: 0, value_2: 0, from: 40, to: 16, ...harvestText },
  { id: 1401, value_1: 0, value_2: 0, from: 40, to: 16, ...harvestText },
  {
    id: 1601,
    value_1: 0,
    value_2: 0,
    from: 50,
    to: 200,
    zh: '一趟最多搬%d份原料',
    en: 'Carries up to %d units at once',
    practice: 'milling',
  },
  { id: 1701, value_1: 0, value_2: 0, from: 60, to: 25, ...deliveryText },
  { id: 1801, value_1: 40, value_2: 20, from: 20, to: 60, ...drumText },
  { id: 1802, value_1: 45, value_2: 15, from: 25, to: 70, ...drumText },
  {
    id: 1901,
    value_1: 0,
    value_2: 0,
    from: 0.02,
    to: 0.2,
    zh: '惊喜的客人增加%d，他们会付双倍',
    en: '%d more guests are delighted and pay double',
    practice: 'praise',
  },
  {
    id: 2001,
    value_1: 360,
    value_2: 0,
    from: 35,
    to: 135,
    first: [20, 500],
    zh: '登台演唱%d秒',
    en: 'Sings for %d seconds',
    practice: 'singing',
  },
  {
    id: 2101,
    value_1: 0,
    value_2: 0,
    from: 0.05,
    to: 0.4,
    zh: '茶饮收入增加%d',
    en: 'Drinks earn %d more',
    practice: 'cooking',
  },
  {
    id: 2201,
    value_1: 0,
    value_2: 0,
    from: 0.04,
    to: 0.44,
    zh: '饭后来喝茶的客人增加%d',
    en: '%d more guests stay for tea',
    practice: 'tea',
  },
  {
    id: 2301,
    value_1: 0,
    value_2: 0,
    from: 0.02,
    to: 0.22,
    zh: '研究花费减少%d',
    en: 'Research costs %d less',
    practice: 'research',
  },
];

/** Skills 101 to 403 and 2001 to 2302 have 20 levels, the others 15. */
const topLevel = (id: number) => ((id >= 101 && id <= 403) || (id >= 2001 && id <= 2302) ? 20 : 15);

/**
 * Levels 0 to 20. It has to reach the highest number that `topLevel` returns, or the last levels
 * would get no column.
 */
const levelNumbers = Array.from({ length: 21 }, (_, level) => level);

/**
 * Makes one row with a `level_N` cell for each level number, each cell being
 * "value,experience,diamonds".
 */
function ladder({ id, from, to, first = [30, 200] }: Source): SkillLadderRow {
  const top = topLevel(id);
  const valueAt = (level: number) => {
    // Equal steps: skill 101 goes from 35 to 135 in 20 levels, so 5 a level, and level 1 gives 40.
    const value = from + ((to - from) * level) / top;
    // A final value of at most 1 marks a fraction, which keeps two decimals; rounding it to a
    // whole number would wipe out the steps. Skill 701 gives 0.09 at level 1.
    return Math.abs(to) <= 1 ? Math.round(value * 100) / 100 : Math.round(value);
  };
  const cell = (level: number) => {
    // Skills with 15 levels leave cells 16 to 20 empty, so all rows have the same columns.
    if (level > top) return '';
    // The starting level costs nothing.
    if (level === 0) return `${valueAt(0)},0,0`;
    const [experience, diamonds] = first;
    // 1 at level 1, so the first rise costs exactly the base price before rounding. At level 2 it
    // is 1 + 0.6 + 0.12 = 1.72, which takes skill 101 from 50 and 300 to 86 and 516 before
    // `round`.
    const growth = 1 + (level - 1) * 0.6 + (level - 1) ** 2 * 0.12;
    return `${valueAt(level)},${round(experience * growth, 5)},${round(diamonds * growth, 10)}`;
  };
  const cells = Object.fromEntries(levelNumbers.map((level) => [`level_${level}`, cell(level)]));
  // `Object.fromEntries` loses the exact column names, hence the cast; the compiler won't report a
  // missing level column.
  return { id, mostLevle: top, ...cells } as SkillLadderRow;
}

/**
 * `value_3` and `downValue_3` both hold the level 0 value and `upValue_3` the top one, so for
 * skills that count down `upValue_3` is the smaller.
 */
export const skills = table(
  'bSkill',
  'id',
  skillColumns,
  sources.map(({ id, value_1, value_2, from, to, zh, en, practice: way }) => ({
    id,
    type: Math.floor(id / 100),
    skillLevel: id % 100,
    descSe: zh,
    value_1,
    value_2,
    getStar: 1,
    skillDescSe: practice[way][0],
    skillDesc: `skillPractice_${way}`,
    desc: text(`skill_${id}`, zh, en),
    star3: 1,
    value_3: from,
    upValue_3: to,
    downValue_3: from,
    Condition_1: 0,
    Condition_2: 0,
    money_1: 0,
    money_2: 0,
    mostLevle: topLevel(id),
  })),
);

/**
 * Same sources in the same order, so every skill has its ladder.
 */
export const skillLadders = table('bSkill_1', 'id', skillLadderColumns, sources.map(ladder));
