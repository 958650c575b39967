import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';

/** The restaurant opens: the models ask for what the login hasn't brought. */
export function askForRecords(): void {
  // A reward left over from the last connection goes first: the records that follow then know of it.
  NodeMgr.instance.payRewardVideo();
  gd.other.enterRequestAdd();
  gd.guide.readData();
  gd.guidemgr.readData();
  gd.syslocal.initcheck();
  gd.bag.sendGetBagInfo();
  gd.bag.research.sendGetResearchMenu();
  gd.mail.sendGetMail();
  gd.store.sendGetMailData();
  gd.activity.sendGetActivityList();
  gd.activity.sendGetFirstReCharge();
  gd.task.achievements.sendGetAchievement();
  gd.task.daily.sendGetDailytask();
  gd.player.weekly.sendGetADWeekly();
  gd.room.roomInit();
  gd.activity.sevenSign.sendGetSevenSign();
  gd.miniGame.sendGetServerConf();
  gd.player.look.sendChangeNickNameHeadUrl();
}

/** A new day has begun at the server. */
export function askForNewDay(): void {
  gd.activity.sevenSign.sendGetSevenSign();
  gd.room.records.askForNewDay();
  // After the counters: the television shows both when this one comes.
  gd.player.weekly.sendGetADWeekly();
  gd.task.achievements.sendGetAchievement();
  gd.task.daily.sendGetDailytask();
  gd.store.sendGetMailData();
  gd.miniGame.askForPlays();
}

/** The connection is back: what happened meanwhile is asked for, and what was paid or watched for. */
export function refreshRecords(): void {
  const { outDoor } = gd.map;
  outDoor.sendGetOutDoorInfo();
  outDoor.workshop.sendGetFactory();
  gd.activity.sendGetActivityList();
  gd.room.onReconnect();
  gd.task.main.getTaskInfo();
  gd.task.achievements.sendGetAchievement();
  gd.task.daily.sendGetDailytask();
  gd.bag.sendGetBagInfo();
  gd.player.onReconnect();
  gd.guide.emitGuide();
  gd.fee.onReconnect();
  NodeMgr.instance.payRewardVideo();
}
