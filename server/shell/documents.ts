// The two documents that the game opens in the browser. Both lead to the licences, which the build writes beside the page.

interface Document {
  title: string;
  /**
   * Each becomes a p element of its own, in this order.
   */
  paragraphs: string[];
}

/**
 * The keys are whole paths. The version record in configuration.ts spells out '/privacy.html'
 * itself, so a new name for that page has to be changed there too.
 */
const documents: Record<string, Document> = {
  '/privacy.html': {
    title: '云杉灶坊 · 隐私政策 · Privacy',
    paragraphs: [
      '游戏会保存您的设备编号、昵称、头像和游戏进度，用来让您下次接着玩。昵称、头像和成绩会显示在排行榜上，其他玩家也能看到。姓名和身份证号码只用于当次验证，不会保存。数据都在运行游戏服务器的这台机器上，删除它的数据文件夹即可全部清除。',
      '遊戲會保存您的裝置編號、暱稱、頭像和遊戲進度，用來讓您下次接著玩。暱稱、頭像和成績會顯示在排行榜上，其他玩家也看得到。姓名和身分證號碼只用於當次驗證，不會保存。資料都在執行遊戲伺服器的這台機器上，刪除它的資料夾即可全部清除。',
      'The game keeps your device number, nickname, picture and progress so that you can play on next time. Other players see your nickname, picture and scores on the rank boards. Your name and identity number are checked once and not kept. Everything lies on the machine that runs the game server; deleting its data folder deletes it all.',
    ],
  },
  '/agreement.html': {
    title: '云杉灶坊 · 用户协议 · Terms',
    paragraphs: [
      '欢迎来到小镇。请友善地取名和相处，不要干扰其他玩家或服务器。游戏里的货币和物品只在游戏里使用，不能兑换成现金。',
      '歡迎來到小鎮。請友善地取名和相處，不要干擾其他玩家或伺服器。遊戲裡的貨幣和物品只在遊戲裡使用，不能兌換成現金。',
      'Welcome to town. Choose a friendly name, be kind, and leave other players and the server in peace. The money and goods of the game are for the game alone and can’t be exchanged for cash.',
    ],
  },
};

/** The page at a path, if it is one of the documents. */
export function documentPage(path: string): string | undefined {
  // Plain indexing would also find what every object inherits: 'constructor' would yield a
  // function and pass the check below.
  const document = Object.hasOwn(documents, path) ? documents[path] : undefined;
  if (!document) return undefined;
  const { title, paragraphs } = document;
  // Title and paragraphs go into the page as they are, without escaping, so a '<' or '&' in the
  // texts above has to be written as an entity. The title is used twice, for the tab and as the
  // heading.
  return `<!doctype html>
<html lang="zh">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body { max-width: 36em; margin: 2em auto; padding: 0 1em; font: 17px/1.7 sans-serif; color: #4a3a2c; }</style>
<h1>${title}</h1>
${paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('\n')}
<p><a href="/licenses.txt">开源许可 · 開源授權 · Open-source licences</a></p>
</html>`;
}
