/** Table rows that the tutorial leads to. */

/** A table of the restaurant. */
export const FirstEqipmentId = 600030001;
export const FirstOutDoorBlockID = 800010001;
/** The first block for vines. */
export const FirstRattonBlockID = 800010201;
/** Rice. */
export const SeedID_ShuiDao = 200010005;
export const SecondMenuId = 700010002;
export const StaffCaiId = 400030006;
export const StaffCookCaiId = 400010006;
/** Two of the first staff of the restaurant: a waiter and one who takes orders. */
export const Staff_Waiter_zhenzhu = 400020001;
export const Staff_Order_xiaoxiao = 400020005;
/** Wheat. */
export const MatchWheatProductId = 300010001;

/** The lines of the tutorial by their index in its list. There is no line 15. */
export enum GuideTask {
  Line_1 = 0,
  Line_2 = 1,
  Line_3 = 2,
  Line_4 = 3,
  Line_5 = 4,
  Line_6 = 5,
  Line_7 = 6,
  Line_8 = 7,
  Line_9 = 8,
  Line_10 = 9,
  Line_11 = 10,
  Line_12 = 11,
  Line_13 = 12,
  Line_14 = 13,
  Line_16 = 14,
  Line_17 = 15,
  Line_18 = 16,
  Line_19 = 17,
  Line_20 = 18,
}

/** The steps of each line. The server keeps these numbers: line n has 100 × n + 1 and on. */

export enum Guide_Line1 {
  L1_First = 101,
  L1_Dialog2 = 102,
  L1_TaskClick1 = 103,
  L1_TaskGo1 = 104,
  L1_Facilitie1 = 105,
  L1_Facilitie2 = 106,
  L1_StarTips = 107,
  L1_TaskClick2 = 108,
  L1_TaskGo2 = 109,
  L1_Over = 110,
}

export enum Guide_Line2 {
  L2_First = 201,
  L2_Order1 = 202,
  L2_TipBuyDesk = 203,
  L2_BuyDesk = 204,
  L2_Buy = 205,
  L2_Order2 = 206,
  L2_Order3 = 207,
  L2_LookDish = 208,
  L2_Serve = 209,
  L2_PickMoney = 210,
  L2_Reved = 211,
  L2_Over = 212,
}

export enum Guide_Line3 {
  L3_First = 301,
  L3_Over = 302,
}

export enum Guide_Line4 {
  L4_First = 401,
  L4_Over = 402,
}

export enum Guide_Line5 {
  L5_First = 501,
  L5_Buy = 502,
  L5_Over = 503,
}

export enum Guide_Line6 {
  L6_First = 601,
  L6_Buy = 602,
  L6_Over = 603,
}

export enum Guide_Line7 {
  L7_First = 701,
  L7_Over = 702,
}

export enum Guide_Line8 {
  L8_First = 801,
  L8_Check = 802,
  L8_Over = 803,
}

export enum Guide_Line9 {
  L9_First = 901,
  L9_ClickLand = 902,
  L9_Select = 903,
  L9_Plant = 904,
  L9_Over = 905,
}

export enum Guide_Line10 {
  L10_First = 1001,
  L10_Over = 1002,
}

export enum Guide_Line11 {
  L11_First = 1101,
  L11_Over = 1102,
}

export enum Guide_Line12 {
  L12_First = 1201,
  L12_Enter = 1202,
  L12_Over = 1203,
}

export enum Guide_Line13 {
  L13_First = 1301,
  L13_Enter = 1302,
  L13_Over = 1303,
}

export enum Guide_Line14 {
  L14_First = 1401,
  L14_Up = 1402,
  L14_Over = 1403,
}

export enum Guide_Line16 {
  L16_First = 1601,
  L16_ClickSel = 1602,
  L16_Start = 1603,
  L16_Over = 1604,
}

export enum Guide_Line17 {
  L17_First = 1701,
  L17_Over = 1702,
}

export enum Guide_Line18 {
  L18_First = 1801,
  L18_Select = 1802,
  L18_Plant = 1803,
  L18_Over = 1804,
}

export enum Guide_Line19 {
  L19_First = 1901,
  L19_Uplevel = 1902,
  L19_Model = 1903,
  L19_ClickFlag = 1904,
  L19_Buy = 1905,
  L19_Close = 1906,
  L19_ExitEdit = 1907,
  L19_Over = 1908,
}

export enum Guide_Line20 {
  L20_First = 2001,
  L20_Set = 2002,
  L20_HeadChange = 2003,
  L20_NickName = 2004,
  L20_Over = 2005,
}
