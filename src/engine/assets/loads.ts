/** Loads by name: each is made once, and again only after it has failed. */
export class Loads<T> {
  private readonly known = new Map<string, Promise<T>>();

  get(name: string, load: () => Promise<T>): Promise<T> {
    const known = this.known.get(name);
    if (known) return known;
    const loading = load();
    this.known.set(name, loading);
    loading.catch(() => this.known.delete(name));
    return loading;
  }

  clear(): void {
    this.known.clear();
  }
}
