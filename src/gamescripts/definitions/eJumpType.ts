/** Where a `go` cell of the tables leads. */
export { eJumpType } from '#content/tables/jumps';
