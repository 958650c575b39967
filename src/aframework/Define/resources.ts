/** Pictures loaded by path are counted. */
export const ENABLE_RESOURCES_IAMGE_CACHE = true;
/** A picture that nobody uses any more is let go at once, not after a while. */
export const ENABLE_RESOURCES_IAMGE_CACHE_CUSTOM = false;
/** Images from the web aren't: once fetched, they stay known by their address. */
export const ENABLE_REMOTE_IMAGE_CACHE = false;

/** Seconds that a language atlas or an animation is kept after its last use. */
export const RES_IMAGE_DEC_WAIT_TIME = 5;

/** What a refresh that waits for its frame redraws. */
export enum eFrameByRenderType {
  ResSprite = 0,
  ResSpine = 1,
  Callback = 2,
}
