/** Store, VIP cards and packs. */
import { textList } from './text';

// Some entries are only parts of a line: layout_exchangeStars reads on from a number, and
// layout_leftCount ends in a colon. The former price is fixed text, the same in both languages,
// and follows no price setting. No entry has a third text, so traditional Chinese comes from the
// converter, where 首充 in layout_firstPack becomes 首儲.
textList({
  storeui_001: ['钻石不够了', 'Not enough diamonds'],
  storeui_002: ['现在还买不了，过会儿再来', "This isn't for sale right now. Come back later"],
  storeui_003: ['用钻石换金币？', 'Trade diamonds for gold?'],
  storeui_004: ['你会得到', 'You will get'],
  storeui_008: ['还没轮到', 'Not yet'],
  layout_store: ['商店', 'Store'],
  layout_storeCurrencies: ['货币', 'Money'],
  layout_storeGoods: ['用品', 'Goods'],
  layout_storeCards: ['贵宾', 'VIP'],
  layout_vipTime: ['贵宾时间', 'VIP time'],
  layout_exchangeStars: ['颗星开放兑换', 'stars to trade here'],

  uivip_001: ['1天', '1 day'],
  uivip_002: ['7天', '7 days'],
  uivip_003: ['30天', '30 days'],
  uivip_004: ['永久', 'For good'],
  uivip_005: ['跳过券', 'Tickets'],
  uivip_009: ['永久贵宾', 'VIP for good'],
  uivip_015: ['贵宾卡', 'VIP cards'],
  uivip_016: ['跳过券礼包', 'Ticket packs'],

  layout_bigPack: ['超值大厨礼包', "Head chef's pack"],
  layout_leftCount: ['剩余:', 'Left:'],
  layout_formerPrice: ['US 19.99', 'US 19.99'],
  layout_firstPack: ['首充礼包', "Founder's pack"],
  layout_onlyOnce: ['每人一次机会', 'One for each player'],
});
