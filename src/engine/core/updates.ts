import { forAll } from './forAll';

/** Whoever is called in every frame. */
export interface Updated {
  readonly awake: boolean;
  update(seconds: number): void;
}

/** The list of all that is updated. Those without a node run first, in the order of their construction. */
class Updates {
  private free: { order: number; owner: Updated }[] = [];
  private placed = new Set<Updated>();

  /** Models and managers: `order` grows with construction. */
  addFree(owner: Updated, order: number): void {
    if (this.free.some((entry) => entry.owner === owner)) return;
    const after = this.free.findIndex((entry) => entry.order > order);
    this.free.splice(after < 0 ? this.free.length : after, 0, { order, owner });
  }

  removeFree(owner: Updated): void {
    this.free = this.free.filter((entry) => entry.owner !== owner);
  }

  /** Components on running nodes, in the order in which they began to run. */
  addPlaced(owner: Updated): void {
    this.placed.add(owner);
  }

  removePlaced(owner: Updated): void {
    this.placed.delete(owner);
  }

  run(seconds: number): void {
    forAll([...this.free.map(({ owner }) => owner), ...this.placed], (owner) => {
      if (owner.awake) owner.update(seconds);
    });
  }
}

export const updates = new Updates();
