/** The frames and parts that the game's screens are made of. */
export * from './buttons';
export { FillScreen } from './FillScreen';
export * from './inputs';
export * from './lists';
export * from './marks';
export * from './pictures';
export { Strip } from './Strip';
export { sceneRoots } from './scenes';
export * from './talk';
export * from './texts';
export * from './theme';
export * from './windows';
