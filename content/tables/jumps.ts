/** Where a `go` cell of the tables leads: to a screen, a place on a map, a mini-game. */
export enum eJumpType {
  None = 0,

  UIGuest = 1000,
  UIQuickMove = 1010,
  UIStaff = 1020,
  UIMenu = 1030,
  UIPopular = 1040,
  UIEqipment = 1050,
  UIBag = 1060,
  UIBuffet = 1070,
  UIOrder = 1080,
  UISeed = 1090,
  UIWorkShop = 1100,
  UIDecorate = 1110,
  UISevenSign = 1120,
  UIAchievement = 1130,
  UITrader = 1140,
  UIRank = 1150,
  UIprivilage = 1160,
  UIMusicPlay = 1170,
  UIActivity = 1171,

  MapHall = 2001,
  MapReception = 2002,
  /** The kitchen. */
  MapChicken = 2003,
  MapDormitory = 2004,
  MapBuffet = 2005,
  /** The lucky wheel. */
  MapDraw = 2006,
  MapKobuTV = 2007,
  MapVine = 2009,
  /** The workshop. */
  MapProcess = 2010,
  /** The vegetable field. */
  MapVeg = 2011,
  MapFruit = 2012,
  MapFish = 2013,
  MapPasture = 2014,
  MapWareHouseFish = 2016,
  MapWareHousePasture = 2017,
  MapWareHouseFruit = 2018,
  MapWareHouseVeg = 2019,
  MapDrum = 2020,
  MapLuckCat = 2021,
  MapServe = 2022,
  MapClean = 2023,
  MapGetMoney = 2024,
  /** Fruit trees, fruit field and fruit vines. */
  MapGuoShu = 2025,
  MapGuoDi = 2026,
  MapGuoTeng = 2027,
  /** A set-meal table. */
  MapTaoCanTable = 2028,
  MapDrink = 2029,
  MapResearch = 2030,
  /** A hot-pot table. */
  MapHouGuo = 2031,

  /** Match-3. */
  GameXXL = 3001,
  /** Merging fruit. */
  GameHC = 3002,
  /** Tiles. */
  GameLink = 3003,

  Store = 3101,
  Task = 3102,
  StoreItem = 3103,
}
