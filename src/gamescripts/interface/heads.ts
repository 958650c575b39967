import type { PbRemoteSprite } from '#cfw/PbRemoteSprite';
import { assets, type Picture } from '#engine';

const mark = 'default:';
const usual = 'icon_morentouxiang';

const pathOf = (name: string): string => `default_headimages/${name}`;

/** The picture of a built-in head, "default:" and its name. Other players' heads are addresses in the web. */
export const builtInHead = (id: string): Picture | undefined =>
  id.startsWith(mark) ? assets.common.picture(`${pathOf(id.slice(mark.length))}/spriteFrame`) : undefined;

/** Shows a head; one that can't be had looks like everybody's first. */
export function showHead(address: string, sprite: PbRemoteSprite | undefined): PbRemoteSprite | undefined {
  const picture = builtInHead(address);
  if (picture) sprite?.setPicture(picture);
  else
    sprite?.freshRemoteRes(address, (shown) => {
      if (!shown) sprite.setResourceImage(pathOf(usual));
    });
  return sprite;
}
