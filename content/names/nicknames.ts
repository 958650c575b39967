/** Parts of the random names for players who bring none: some of them, in any order, make a name. */

const words = (...lines: string[]): string[] => lines.flatMap((line) => line.split(' '));

const firsts = words(
  '爱吃的 早起的 迷糊的 哼着歌的 会飞的 慢吞吞的 刚睡醒的 不怕辣的 热乎乎的 路过的',
  '圆滚滚的 晒太阳的 攒钱的 追蝴蝶的 戴草帽的 忘带伞的 爱笑的 认真的 饿了的 种地的',
  '江湖 云杉 林间 山脚下 灶台边 月光下 第一排 隔壁 小镇 雨后',
  '赵 钱 孙 李 周 吴 郑 王 林 沈 欧阳 司马 诸葛 上官',
);

const lasts = words(
  '包子 馒头 豆沙 年糕 糖葫芦 小笼 汤圆 烧饼 粽子 米酒',
  '松鼠 刺猬 獾先生 啄木鸟 小狐狸 大橘 河狸 猫头鹰 水獭 小鹿',
  '掌柜 大厨 学徒 跑堂 老饕 账房 园丁 船长 邮差 裁缝',
  '阿福 小满 谷雨 立秋 冬至 初一 十五 子墨 若溪 知夏',
  '葱花 花椒 陈皮 桂皮 八角 香菜',
);

const symbols = words('~ ! . · — … ♪ ☆ ♡ °');

export const nicknames = {
  ItemX: { firstname: '姓', lastname: '名', symbol: '随机符号' },
  Items: Array.from({ length: Math.max(firsts.length, lasts.length) }, (_, i) => ({
    firstname: firsts[i] ?? '',
    lastname: lasts[i] ?? '',
    symbol: symbols[i] ?? '',
  })),
};
