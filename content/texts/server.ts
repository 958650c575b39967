/** What the server says. It sends the key, and the game shows the text in the player's language. */
import { textList } from './text';

textList({
  server_closing: ['小镇的服务器要关一会儿，马上回来', 'The town’s server closes for a moment'],
  server_notBought: ['没有买成', 'This purchase did not go through'],
  server_soldOnce: ['这个礼包只能买一次', 'This pack is sold only once'],
  server_vipForEver: ['你已经是永久贵宾了', 'You already have VIP for good'],
  server_notPlanted: ['这里种不了', 'That won’t grow here'],
  server_notSent: ['货没有送出去', 'Nothing was sent'],
  server_wrongIdentity: [
    '姓名或身份证号码有误，请核对后再提交',
    'The name or the identity number is wrong. Please check them and try again',
  ],
});
