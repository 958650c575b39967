/*
 * Checks each decoration of the layout against the screen on every refresh, places those that
 * touch it and gives back the rest. Unlike the things listed for the ground tiles, these are
 * judged one by one by their own size.
 */
import { gd } from '#game/data/DataDrive';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';
import { placePicture, placeSpine, type Scenery } from './scenery';

/**
 * The keys are the names of the layout's records, so they must match them exactly.
 */
const records = {
  decorate: (item: Scenery) => placePicture(item, 'outdoor_images/landblock1/'),
  decorate_public: (item: Scenery) => placePicture(item, 'publicMapRes/'),
  decorate_spines: (item: Scenery) => placeSpine(item, 'spines/outdoor/'),
  decorate_publicspines: (item: Scenery) => placeSpine(item, 'spines/public/'),
};

/** Free-standing decorations. They are there only while they can be seen. */
export class UIDecorates extends UIOutdoorBase {
  override freshActive(): void {
    for (const [record, place] of Object.entries(records)) {
      const items = gd.config.outdoorMapData[record as keyof typeof records] as Record<string, Scenery>;
      for (const item of Object.values(items)) {
        const { w, h } = item.size!;
        if (MapActiveCtr.isScreenRect(item.p.x, item.p.y, w / 2, h / 2)) place(item);
        else {
          // The loop does not know whether the item is a picture or a skeleton, so its name is
          // given back to both stores.
          MapActiveCtr.recoveryResImage(item.nodeNm);
          MapActiveCtr.recoveryDecorateSpine(item.nodeNm);
        }
      }
    }
  }
}
