/** Age rating and identity check of mainland builds: the document `antiaddiction`, which is Chinese only. */

const grading = `1. 本游戏讲述主人公接手爷爷的小镇灶坊，种菜、做饭、招待客人的故事，适合8岁以上的玩家。未成年人请在家长陪伴下游玩。

2. 画面温馨，没有暴力、恐怖或低俗内容。玩法以点击和规划为主，另有三种轻松的小游戏，没有聊天功能。

3. 游戏中的商店可以用现金购买道具。未成年人付费前，请先问过家长。

4. 经营一家小店，要安排时间、分配食材，也能认识常见的农作物和家常菜。愿每位玩家放下手机之后，也想亲手做一顿饭。`;

const anti =
  '<color=#7e5f39>进入游戏前需要完成</color><color=#f18a10>实名认证</color><color=#7e5f39>。请填写本人的真实姓名和身份证号码，信息只用于核实年龄。</color>';

export const antiaddiction = {
  ItemX: { key: '键', value: '文本' },
  Items: [
    { key: 'grading', value: grading },
    { key: 'anti', value: anti },
  ],
};
