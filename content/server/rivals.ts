/*
 * Supplies invented players for the score boards. The data stands in compact rows, and the last
 * step turns each row into an object with named fields and makes a text key from its position. So
 * a row's place matters as well as its content: it decides which key its two names get.
 */
import { text } from '#content/texts/text';

/** Made-up players, so that the boards of a new server have someone to beat. */
interface Rival {
  /** Key of the name. */
  name: string;
  /** Number of a built-in head, 0 to 19. */
  head: number;
  /**
   * The rows are sorted by this, from 16472 down to 21.
   */
  stars: number;
  /**
   * Follows no strict order: the second row has more of it than the first, 91328135 against
   * 90352619.
   */
  gold: number;
  /** Best results of the three mini-games. What they reach on a single day is a part of it. */
  match3: number;
  merge2: number;
  /**
   * Independent of the stars: the highest value, 3486, belongs to the ninth row.
   */
  link4: number;
  /** Videos watched in a good week. */
  videos: number;
}

/**
 * Fields are told apart by position alone. Seven numbers follow each other, so two swapped ones
 * still pass the type check; the order has to match the destructuring below.
 */
type Row = [
  zh: string,
  en: string,
  head: number,
  stars: number,
  gold: number,
  match3: number,
  merge2: number,
  link4: number,
  videos: number,
];

/**
 * Keep the stars falling. A row put in between moves all later names to the next key. Names have
 * to be unique within each language and at most 16 characters long, which the tests check; "Cat
 * With a Ladle" uses all 16.
 */
const rows: Row[] = [
  ['松果不卖', 'Not For Sale', 16, 16472, 90352619, 2124, 2498, 3060, 7],
  ['老枫树', 'Old Maple', 1, 15403, 91328135, 1684, 2364, 2115, 44],
  ['半夜偷吃的', 'Midnight Snack', 16, 14388, 59640615, 2336, 2605, 2103, 2],
  ['糖醋小排骨', 'Sweet & Sour', 18, 13344, 15907327, 2632, 2545, 3321, 17],
  ['顶针太太', 'Mrs. Thimble', 8, 12487, 64334481, 2252, 2349, 3042, 31],
  ['云深不知处方', 'Lost Recipe', 0, 11540, 62493041, 1416, 1914, 3195, 38],
  ['三碗不过岗', 'Three Bowls Max', 0, 10647, 18996388, 1420, 1940, 1749, 2],
  ['腌黄瓜老皮', 'Pickle Pete', 6, 9845, 13076585, 1776, 2587, 2424, 44],
  ['掌勺的猫', 'Cat With a Ladle', 3, 9121, 28368189, 1328, 1940, 3486, 76],
  ['今天也加饭', 'Seconds, Please', 14, 8321, 14370911, 1260, 2662, 1845, 41],
  ['杜松子', 'Juniper', 8, 7655, 15097877, 2076, 1520, 2298, 7],
  ['锅铲侠', 'Captain Spatula', 19, 7022, 40413355, 2560, 1328, 1782, 123],
  ['面条没有烦恼', 'Carefree Noodle', 10, 6376, 10973768, 2516, 1609, 1881, 73],
  ['小酥饼', 'Shortbread', 11, 5800, 23566200, 1156, 1567, 2607, 2],
  ['林婆婆', 'Granny Lin', 5, 5208, 24020317, 2412, 1981, 2439, 88],
  ['老板娘的账本', 'The Red Ledger', 17, 4706, 16218311, 2176, 1565, 1617, 63],
  ['长柄勺商行', 'Ladle & Co.', 8, 4187, 17085436, 1836, 1811, 1398, 2],
  ['一只大橘', 'Big Orange Cat', 2, 3736, 15349040, 1540, 2564, 2142, 31],
  ['豆腐西施的邻居', 'Next to the Tofu', 6, 3306, 15957547, 1848, 2059, 1254, 6],
  ['面包屑船长', 'Captain Crumb', 16, 2954, 4332166, 1464, 1428, 1155, 10],
  ['听雨煮茶', 'Rain and Tea', 16, 2581, 5103514, 1364, 2439, 3006, 45],
  ['青苔', 'Moss', 1, 2248, 4609068, 856, 983, 2823, 49],
  ['蒜你厉害', 'Garlic Hero', 2, 1913, 11691149, 1476, 2109, 1581, 96],
  ['番茄先生', 'Mr. Tomato', 10, 1658, 6489614, 808, 2410, 2385, 3],
  ['两只左手套', 'Two Left Mitts', 18, 1402, 6698172, 1980, 1531, 2451, 69],
  ['小满胜万全', 'Almost Full', 8, 1162, 4687237, 1532, 1809, 966, 37],
  ['不吃香菜党', 'No Coriander', 17, 998, 3598883, 2012, 1914, 1692, 20],
  ['榛子', 'Hazel', 3, 787, 4026127, 1072, 892, 765, 77],
  ['打烊再说', 'After Closing', 19, 646, 3836567, 1928, 1132, 699, 9],
  ['面条妮儿', 'Noodle Nell', 10, 501, 1150376, 1876, 1756, 1530, 63],
  ['第七桌客人', 'Guest at Table 7', 6, 392, 1158497, 1452, 1955, 2124, 5],
  ['赶集的阿福', 'Market-Day Fu', 1, 295, 1676216, 808, 832, 1260, 60],
  ['犯困的罗勒', 'Sleepy Basil', 13, 224, 713274, 716, 1312, 1065, 5],
  ['隔壁小王子', 'Prince Next Door', 10, 152, 786690, 1416, 1711, 2172, 28],
  ['洗碗三千只', '3,000 Dishes', 9, 98, 115025, 1676, 578, 1860, 23],
  ['小茴香', 'Fennel', 8, 72, 398018, 1312, 1136, 765, 38],
  ['笋尖尖', 'Bamboo Tip', 11, 42, 90031, 416, 1466, 1242, 25],
  ['迷你打蛋器', 'Tiny Whisk', 17, 34, 87064, 1516, 825, 1743, 34],
  ['迷路的外卖员', 'Lost Courier', 19, 23, 55868, 684, 937, 1665, 16],
  ['刚开张', 'Just Opened', 12, 21, 48395, 1492, 1479, 663, 10],
];

/**
 * Keys count from 1, so the first row becomes rival_1. The name field holds a key for looking up
 * the texts, and not a name that can be shown as it is.
 */
export const rivals: readonly Rival[] = rows.map(
  ([zh, en, head, stars, gold, match3, merge2, link4, videos], index) => ({
    name: text(`rival_${index + 1}`, zh, en),
    head,
    stars,
    gold,
    match3,
    merge2,
    link4,
    videos,
  }),
);
