/** The engine as the game sees it. */
export { Asset } from './assets/asset';
export { type Assets, assets, commonBundle } from './assets/assets';
export { type Answer, type AssetSource, Bundle, ClipAsset, FigureAsset } from './assets/bundle';
export type { ClipDocument, ClipTrack } from './assets/clip';
export { Atlas, JsonAsset, Picture, Sheet, SoundAsset } from './assets/kinds';
export { Camera } from './core/camera';
export { type Clock, clock, ManualClock } from './core/clock';
export { Component, type ComponentType } from './core/component';
export { Emitter } from './core/emitter';
export { engine } from './core/engine';
export { guarded } from './core/faults';
export * from './core/geometry';
export { Layer, Node, type NodeEvents } from './core/node';
export { Random, random } from './core/random';
export { putToRest } from './core/rest';
export type { TimerOptions } from './core/scheduler';
export { pointOn, Touch, Wheel } from './core/touch';
export {
  by,
  call,
  during,
  type EaseName,
  repeat,
  type Step,
  sequence,
  stopTweens,
  Tween,
  to,
  together,
  tween,
  wait,
} from './core/tween';
export { view } from './core/view';
export { copyNode } from './prefab/copy';
export {
  type Content,
  extend,
  has,
  type NodeDescription,
  node,
  type Placement,
  type Values,
} from './prefab/describe';
export { part, parts, prop } from './prefab/fields';
export { build, Prefab, prefab, prefabsOf, type Wired } from './prefab/prefab';
export { keepAcrossScenes, scene, scenesOf, showScene } from './prefab/scene';
export { Template } from './prefab/template';
export {
  type Device,
  type Files,
  type Http,
  type HttpAnswer,
  type HttpRequest,
  type Services,
  type Socket,
  type SocketListener,
  type Sockets,
  type SoundClip,
  type Sounds,
  type Storage,
  services,
  useServices,
} from './services/services';
export { font, letters } from './text/font';
export { ClipPlayer } from './visuals/clipPlayer';
export { type Color, colorFromHex, colorToHex, white } from './visuals/color';
export { FigurePlayer } from './visuals/figurePlayer';
export { Label, type TextFit } from './visuals/label';
export { RichText } from './visuals/richText';
export { Spotlight } from './visuals/spotlight';
export { Sprite, type SpriteMode } from './visuals/sprite';
export { Visual } from './visuals/visual';
export { Button, InputBlocker } from './widgets/button';
export { type Click, type ClickRecord, runClicks } from './widgets/clicks';
export { EditBox } from './widgets/editBox';
export { Layout } from './widgets/layout';
export { PageView } from './widgets/pageView';
export { Pin } from './widgets/pin';
export { ScrollView } from './widgets/scrollView';
export { Slider } from './widgets/slider';
export { Toggle } from './widgets/toggle';
