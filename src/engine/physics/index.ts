/** Bodies that fall and touch. It comes with the bundles that use it, not with the first page. */
export { RigidBody } from './rigidBody';
export { PhysicsWorld } from './world';
