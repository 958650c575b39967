/** From the loading screen to the open restaurant: status lines, connection, agreement. */
import { textList } from './text';

// The spaces at the end of loading_002 to loading_005 belong to the texts: without them the
// percentage would stick to the last word. `allTexts` changes the English on its way out, so
// "Opening the door…" ends in three dots and the curly quotation marks of story_3 become straight
// ones. Traditional Chinese is converted and leans on the word lists there: 云杉 in the title and in
// story_1 needs its own entry to become 雲杉, and 身份证 in layout_realNumber ends as 身分證. The
// agreement says what the game stores and reads, so both languages must keep saying the same.
textList({
  // The loading screen adds the percentage.
  loading_002: ['看看今日公告 ', 'Reading the notices '],
  loading_003: ['搬运新食材 ', 'Unloading supplies '],
  loading_004: ['摆好桌椅 ', 'Setting the tables '],
  loading_005: ['翻开菜谱 ', 'Opening the cookbook '],
  loading_006: ['开门迎客……', 'Opening the door…'],

  DisconnectReconnect001: ['网络开小差了，正在叫它回来……', 'The connection wandered off. Fetching it…'],
  DisconnectReconnect002: ['连上了，接着营业！', 'Back in business!'],
  DisconnectReconnect003: ['没能连上', "Couldn't reconnect"],
  DisconnectReconnect004: [
    '和小镇断了联系，重新进门试试？',
    "We've lost touch with the town. Shall we go back in?",
  ],
  serverConnctError: ['连不上小镇，过会儿再试', "Can't reach the town. Try again in a moment"],
  townIsFull: [
    '小镇住满了，暂时没有地方给新来的朋友。过些天再来看看吧。',
    'The town is full: there’s no room for newcomers right now. Please look in again another day.',
  ],
  gamebantips: [
    '这个账号已停用。如果觉得弄错了，请联系客服。',
    "This account is closed. If that's a mistake, please write to our support.",
  ],
  networkerr_001: ['正在开局，稍等一下', 'Just a moment, the game is starting'],

  drawui_001: ['提示', 'Notice'],
  drawui_004: ['确定', 'OK'],
  drawui_005: ['取消', 'Cancel'],

  story_1: [
    '云杉林边有座小镇，镇口有间灶坊。炉火亮了四十年，掌勺的一直是爷爷。',
    'At the edge of the spruce woods lies a little town, and by its gate a kitchen. For forty years Grandpa kept the stove alight.',
  ],
  story_2: [
    '今年春天，爷爷说想去看看海。围裙叠好了，钥匙压在下面，只等你来接手。',
    'This spring he said he would like to see the sea. His apron is folded, the key lies underneath, and he is only waiting for you to take over.',
  ],
  story_3: [
    '他给你的信上只有一句话：“火别灭，人别饿。”于是，你来了。',
    'His letter to you was short: “Keep the fire in and the people fed.” And so you came.',
  ],

  story_next: ['接着看', 'Go on'],

  layout_title: ['云杉灶坊', 'Spruce Kitchen'],
  layout_guestLogin: ['进店', 'Come in'],
  layout_updateFailed: ['新食材没能送到，再试一次？', "The new supplies didn't arrive. Try again?"],
  layout_newVersion: ['小镇翻新过了，重新进门看看？', 'The town has been renewed. Shall we go back in?'],
  layout_retry: ['再试一次', 'Try again'],
  layout_playOn: ['先进店', 'Play on'],
  layout_agreementTitle: ['个人信息保护指引', 'Your data and you'],
  layout_agreementText: [
    '为了让你玩得安心，我们先说明白：\n\n游戏会在这台设备上保存你的设置，并用设备编号认出你的账号。读取网络状态，是为了断线后能重新连上；存储空间只用来放游戏自己的文件。\n\n看视频领奖励和充值都由你自己决定，不点就不会发生。\n\n你可以随时在“设置”里重新查看用户协议和隐私政策。',
    'Before the stove goes on, a few plain words:\n\nThe game keeps your settings on this device and knows your account by the device’s number. It looks at the network to find its way back after an interruption, and uses storage for its own files only.\n\nVideos and purchases happen when you tap them, and never otherwise.\n\nYou will find the user agreement and the privacy policy in the settings at any time.',
  ],
  layout_agreementNames: ['《用户协议》和《隐私政策》', 'User agreement and privacy policy'],
  layout_readAgreement: ['点击查看用户注册服务协议', 'Read the user agreement'],
  layout_readPrivacy: ['点击查看用户隐私政策', 'Read the privacy policy'],
  layout_agree: ['同意', 'Agree'],
  layout_agreeFirst: ['请先勾选同意用户隐私协议', 'Please tick the box first'],
  layout_ageTitle: ['适龄提示', 'Age rating'],
  layout_ageClose: ['知道啦', 'Got it'],
  layout_realNameTitle: ['实名认证', 'Identity check'],
  layout_realName: ['请输入姓名', 'Your name'],
  layout_realNumber: ['请输入身份证号码', 'Your ID number'],
  layout_realSubmit: ['提交', 'Submit'],
  layout_realNameMissing: ['请先输入姓名', 'Please enter your name'],
  layout_realNumberWrong: ['证件号格式错误', "That doesn't look like an ID number"],
  layout_loadingPart: ['加载进度: ', 'Loading: '],
});
