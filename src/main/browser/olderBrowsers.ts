/** Lends older browsers the newer methods that the game calls. The page runs it before all other scripts. */

type Methods = Record<string, (this: any, ...given: any[]) => unknown>;

/**
 * Skips what a prototype has or inherits. Lent methods are not enumerable, so `for...in` over an
 * array does not meet them.
 */
function lend(kinds: { prototype: object }[], methods: Methods): void {
  for (const { prototype } of kinds) {
    for (const [name, value] of Object.entries(methods)) {
      if (name in prototype) continue;
      Object.defineProperty(prototype, name, { value, writable: true, configurable: true });
    }
  }
}

/**
 * The common parent of all typed arrays has no global name, so it is reached through one of them.
 */
const TypedArray = Object.getPrototypeOf(Uint8Array);

lend([Array, TypedArray, String], {
  at(index) {
    return this[index < 0 ? index + this.length : index];
  },
});

lend([Array, TypedArray], {
  findLast(test) {
    // Without a match the index is -1, where an array has nothing, so the result is `undefined`.
    return this[this.findLastIndex(test)];
  },
  findLastIndex(test) {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index--;
    return index;
  },
  toReversed() {
    return this.slice().reverse();
  },
  toSorted(compare) {
    return this.slice().sort(compare);
  },
  with(index, value) {
    const copy = this.slice();
    // Negative places count from the end: -1 in a copy of three writes to 2.
    copy[index < 0 ? index + copy.length : index] = value;
    return copy;
  },
});

lend([Array], {
  toSpliced(...change) {
    const copy = this.slice();
    copy.splice(...change);
    return copy;
  },
});

lend([Element], {
  replaceChildren(...content) {
    this.textContent = '';
    this.append(...content);
  },
});
