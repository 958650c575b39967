import type { Node, Point, Size } from '#engine';
import type { MapPoint } from '#game/definitions/farmDefine';

/** A step of the tutorial, as those whom it points at describe it. Points count from the middle of the screen. */
export interface GuideStepParam {
  /** The popup of the first and of the second layer that may stay open. */
  uiNames?: readonly string[];
  /** Darkens the screen. */
  gray?: boolean;
  /** Who explains: nobody, Grandpa beside a text in the middle, or a box at `desminVec`. */
  desflag?: 0 | 1 | 2;
  /** Where the box would like to be; beside the bright spot if nothing is said. */
  desminVec?: Point;
  /** The box has a button to go on. */
  bdesminbtn?: boolean;
  /** Shows the finger; so by default. */
  arraw?: boolean;
  arrowVec?: Point;
  /** Darkens all but a bright spot, which is to be tapped. */
  bmask?: boolean;
  /**
   * The spot is where this is seen, and follows it: a button that pops in, a guest on the map. What comes only when the
   * camera is near is looked up then.
   */
  over?: Node | (() => Node | undefined);
  /** The spot's place and size, where it isn't a node's. */
  maskpos?: Point;
  masksize?: Size;
  maskcb?: () => void;
  continuecb?: () => void;
  /** A tap anywhere goes on. */
  bcontinueswallow?: boolean;
  /** The map's point that the camera shows first; that of `over` if nothing is said. */
  cameraToVec?: MapPoint;
  /** Seconds in which there is something else to see first. */
  pause?: number;
  /** Whose words are shown; those of the step of now if nothing is said. */
  step?: number;
}
