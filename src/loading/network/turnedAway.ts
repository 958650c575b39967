import { CusNative } from '#cfw/CusNative';
import { i18nMgr } from '#cfw/i18nMgr';
import { services } from '#engine';
import { GlobalMgr } from '#globals/GlobalMgr';

/** How the login server and the game server begin to say that nobody may come in, or not with this version. */
const closed = '503';
const otherVersion = '426';
/** The disk has no space for another account. */
const townIsFull = '507';
const playerBarred = 'Fail';

/** Shows why the server has turned the player away, where there is more to say than "try again"; tells whether. */
export function tellWhy(answer: string, logInAgain: () => void): boolean {
  if (answer.startsWith(closed)) show(GlobalMgr.noticeFreshContent(), logInAgain);
  // A page opened anew is the newest version; elsewhere the loading screen helps to install it.
  else if (answer.startsWith(otherVersion))
    show(GlobalMgr.foreupdateFreshContent(), () => services.device.restart());
  else if (answer.startsWith(townIsFull)) show(i18nMgr.getCfgTxt('townIsFull'), logInAgain);
  // All that is left is to go.
  else if (answer.includes(playerBarred)) show(i18nMgr.getCfgTxt('gamebantips'), () => CusNative.exitApp());
  else return false;
  return true;
}

function show(content: string, sureCallback: () => void): void {
  // The overlay would lie over the message, and end in another one.
  GlobalMgr.instance.hideNetLoading();
  GlobalMgr.showMsgBox({ content, bShowClose: false, sureCallback }, true);
}
