/*
 * Builds a host frame, starts the engine inside it and chooses the platform, then exposes sign-in,
 * video, purchase and exit on a global `game`. The address supplies the player's ids and the
 * language. Each callback of the platform becomes a promise, so a script can await the answer.
 */
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { EventCenter } from '#cfw/EventCenter';
import { i18nMgr } from '#cfw/i18nMgr';
import { assets, useServices } from '#engine';
import { GameWindow } from '#engine/browser/gameWindow';
import { WebAssets } from '#engine/browser/webAssets';
import { webServices } from '#engine/browser/webServices';
import { startHost } from '#host/browser/startHost';
import { PlatCore } from '#platform/PlatCore';
import { loadBundle } from '#tests/support/load';

/** The phone around a game that does nothing but sign in, ask for videos and buy. */

const address = new URLSearchParams(location.search);

const frame = document.createElement('div');
Object.assign(frame.style, { position: 'relative', overflow: 'hidden', background: '#35595a' });
document.body.append(frame);
/**
 * A function, so the ids are read from the parsed address at each call; a missing one becomes an
 * empty string.
 */
const player = () => ({ uid: address.get('uid') ?? '', subid: address.get('subid') ?? '' });
const { storageName, system, isNative } = startHost({ frame, player });
useServices(await webServices(storageName, system, isNative));
const game = new GameWindow(frame);
await game.start();
assets.useSource(new WebAssets(game.renderer.textures, {}));
await loadBundle('resources');
i18nMgr.setLanguage(address.get('language') ?? 'zh');
PlatCore.instance.setPlatform();

/**
 * Taken only after `setPlatform()` has run above.
 */
const { platform } = PlatCore.instance;

const signIn = (loginType: Define.LoginType): Promise<unknown> =>
  new Promise((resolve) => {
    platform.setLoginType(loginType);
    // `userInfo` is read inside the callback, so the promise carries what the platform holds once
    // sign-in has answered.
    platform.signIn(() => resolve(platform.userInfo));
  });

/** Answers when the video is over. */
const watch = (scene: string): Promise<unknown> =>
  new Promise((resolve) => platform.setRewardVideo(0, scene, (...answer) => resolve(answer)));

/** Answers with the store's news of the purchase. */
const buy = (productId: string, order: string): Promise<unknown> =>
  new Promise((resolve) => {
    // Listens before ordering, so news that comes during the call to `order` is not missed.
    EventCenter.instance.on(Define.EVENTS.AFRAMEWORK_FEE_MESSAGE, 'page', resolve);
    platform.order(productId, order);
  });

Object.assign(globalThis, { game: { platform, signIn, watch, buy, exit: CusNative.exitApp } });
