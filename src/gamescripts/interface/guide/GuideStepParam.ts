import type { Point, Size } from '#engine';
import type { MapPoint } from '../../definitions/farmDefine';

/** A step of the tutorial, as those whom it points at describe it. Points count from the middle of the screen. */
export interface GuideStepParam {
  /** The popup of the first and of the second layer that may stay open. */
  uiNames?: readonly string[];
  /** Darkens the screen. */
  gray?: boolean;
  /** Who explains: nobody, Grandpa beside a text in the middle, or a box at `desminVec`. */
  desflag?: 0 | 1 | 2;
  desminVec?: Point;
  /** The box has a button to go on. */
  bdesminbtn?: boolean;
  /** Shows the finger; so by default. */
  arraw?: boolean;
  arrowVec?: Point;
  /** Darkens all but a hole, which is to be tapped. */
  bmask?: boolean;
  maskpos?: Point;
  masksize?: Size;
  maskcb?: () => void;
  continuecb?: () => void;
  /** A tap anywhere goes on. */
  bcontinueswallow?: boolean;
  /** The map's point that the camera shows first. */
  cameraToVec?: MapPoint;
  /** Set when it is drawn: whose words are shown. */
  step?: number;
}

export const middle: Point = { x: 0, y: 0 };
/** Where the finger points when nothing says otherwise: at the button below Grandpa's words. */
export const fingerPlace: Point = { x: -70, y: -112 };
