/** Small things that stand about on the farm, by the names of its layout. */
import {
  bench,
  haystack,
  lampPost,
  oilLamp,
  signpost,
  stump,
  sunflowerBed,
  tree,
  tulipBed,
} from '#content/pictures/house/grounds';
import { type Standing, standing } from '#content/pictures/house/standing';
import { inFolder, type PictureList } from '#content/pictures/source';

/**
 * The size is a square of `side` and is independent of the height: the lamp is 130 high on 40 by
 * 40.
 */
const small = (height: number, side = 60): Standing => ({ size: [side, side], height, centred: true });

/**
 * `haystack` or `stump` is handed over as it is, while `tree`, `bench`, `signpost` and `lampPost`
 * are called first with their colours, and what they return does the drawing.
 */
export const ornaments: PictureList = {
  ...inFolder('outdoor_images/landblock1', {
    haystack: standing(small(70, 80), haystack),
    stump: standing(small(30, 40), stump),
    sunflowers: standing(small(100, 70), sunflowerBed),
    tulips: standing(small(30, 70), tulipBed),
    blossoming: standing(small(190, 90), tree('#f7b9c8')),
  }),
  ...inFolder('publicMapRes', {
    bench: standing(small(30, 70), bench('#c98f58')),
    signpost: standing(small(100, 50), signpost(['#6fa86a', '#d9784f'])),
    lamp: standing(small(130, 40), lampPost('#8a5a3a', oilLamp)),
  }),
};
