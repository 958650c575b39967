/** Everything that people do. */
export * from './basics';
export * from './carrying';
export * from './kitchen';
export * from './land';
export * from './resting';
export * from './service';
export * from './stage';
