/** What random nicknames are made of as long as their table isn't loaded. */

/** Every first character with every second one. */
const pairs = (first: string, second: string): string[] =>
  [...first].flatMap((start) => [...second].map((end) => start + end));

/** For players who read English. */
export const englishNames = {
  first:
    'Sleepy Golden Crispy Lucky Merry Hungry Sunny Curious Cosy Brave Velvet Tiny Wild Honey Misty Spicy'.split(
      ' ',
    ),
  last: 'Dumpling Otter Acorn Noodle Badger Waffle Maple Pickle Hedgehog Biscuit Robin Ladle Clover Muffin Fern'.split(
    ' ',
  ),
} as const;

/**
 * Each character is a surname of its own, so a space or comma put in here would become one too.
 */
const singleSurnames =
  '王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕苏卢蒋蔡贾丁' +
  '魏薛叶阎余潘杜戴夏钟汪田任姜范方石姚谭廖邹熊金陆郝孔白崔康毛邱秦江史顾侯邵孟龙万段雷钱汤尹黎' +
  '易常武乔贺赖龚文庞樊兰殷施陶洪翟安颜倪严牛温芦季俞章鲁葛伍韦申尤毕聂丛焦向柳邢路岳齐梅莫庄辛' +
  '管祝左涂谷祁时舒耿牟卜詹关苗凌费纪靳盛童欧甄项曲成游阳裴席卫查屈鲍覃霍翁隋植甘景单包司柏宁柯' +
  '阮桂闵解强柴华车冉房边辜吉饶刁瞿戚丘古米池滕晋苑邬臧畅宫苟全褚廉简娄盖符奚木穆党燕郎邸冀谈姬' +
  '屠连郜晏栾郁商蒙计喻揭窦迟宇敖';

/**
 * Split at spaces: the first line ends with one to keep 独孤 and 西门 apart, the last has none, which
 * would add an empty surname.
 */
const doubleSurnames =
  '欧阳 上官 司马 诸葛 东方 皇甫 尉迟 公孙 慕容 长孙 宇文 司徒 夏侯 令狐 端木 南宫 轩辕 百里 呼延 独孤 ' +
  '西门 闻人 东郭 申屠 太史 澹台 公冶 宗政 濮阳 钟离 赫连 万俟 司空 拓跋 纳兰 第五 公羊 梁丘 谷梁 左丘';

/**
 * 245 single and 40 double ones make 285.
 */
export const surnames: readonly string[] = [...singleSurnames, ...doubleSurnames.split(' ')];

/**
 * 19 first by 15 second characters give 285 names, such as 子轩. A character repeated within one
 * string would make names twice.
 */
export const maleNames: readonly string[] = pairs(
  '子浩晨文俊志明天一博思嘉家建国永承安景',
  '轩然宇杰豪阳辰航涛宁峰泽霖川哲',
);

export const femaleNames: readonly string[] = pairs(
  '雨思梦晓佳心静欣诗若语婷雅慧美小月紫芷',
  '涵琪瑶怡萱洁雯颖彤菲蕾妍柔晴兰',
);

const words =
  '半糖 柠檬 麦芽 晚风 青柚 奶茶 桃子 星河 南瓜 豆包 小满 橘猫 海盐 芝士 布丁 蜜瓜 ' +
  '抹茶 松果 云朵 糯米 年糕 红豆 竹笋 汤圆 薄荷 初雪 荔枝 花卷 山楂 鲸鱼 月饼';

/**
 * Only the first "word" is replaced; a style without it would give the same name for every word.
 */
const styles = ['☆word☆', 'word°', 'Mr.word', '♪word', 'word、Sweet', '爱吃word的Cat'];

/**
 * 31 words in 6 styles make 186 names, beginning with ☆半糖☆.
 */
export const fancyNames: readonly string[] = words
  .split(' ')
  .flatMap((word) => styles.map((style) => style.replace('word', word)));
