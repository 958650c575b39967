/** Whoever is called in every frame. */
export interface Updated {
  readonly awake: boolean;
  update(seconds: number): void;
}

/** The list of all that is updated. Those without a node run first, in the order of their construction. */
export class Updates {
  #free: { order: number; owner: Updated }[] = [];
  #placed = new Set<Updated>();

  /** Models and managers: `order` grows with construction. */
  addFree(owner: Updated, order: number): void {
    if (this.#free.some((entry) => entry.owner === owner)) return;
    const after = this.#free.findIndex((entry) => entry.order > order);
    this.#free.splice(after < 0 ? this.#free.length : after, 0, { order, owner });
  }

  /** Components on running nodes, in the order in which they began to run. */
  addPlaced(owner: Updated): void {
    this.#placed.add(owner);
  }

  remove(owner: Updated): void {
    this.#placed.delete(owner);
    this.#free = this.#free.filter((entry) => entry.owner !== owner);
  }

  run(seconds: number): void {
    for (const { owner } of [...this.#free]) if (owner.awake) owner.update(seconds);
    for (const owner of [...this.#placed]) if (owner.awake) owner.update(seconds);
  }
}

export const updates = new Updates();
