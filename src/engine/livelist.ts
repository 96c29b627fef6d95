// A list that may change while it is walked: who leaves is skipped at once, who comes waits for the next walk.

/** So many holes cost less than to close them. */
const FEW = 16;

export class LiveList<T extends object> {
  private items: (T | undefined)[] = [];
  private readonly places = new Map<T, number>();
  private holes = 0;
  private walks = 0;

  get size() {
    return this.places.size;
  }

  add(item: T) {
    if (this.places.has(item)) return;
    this.places.set(item, this.items.length);
    this.items.push(item);
  }

  delete(item: T) {
    const place = this.places.get(item);
    if (place === undefined) return;
    this.items[place] = undefined;
    this.places.delete(item);
    this.holes++;
  }

  /** An item that fails is reported, and the next one has its turn. */
  each(visit: (item: T) => void) {
    this.walks++;
    for (let i = 0, count = this.items.length; i < count; i++) {
      const item = this.items[i];
      if (!item) continue;
      try {
        visit(item);
      } catch (error) {
        console.error(error);
      }
    }
    this.walks--;
    if (!this.walks && this.holes > FEW && this.holes > this.places.size) this.close();
  }

  private close() {
    this.items = [...this.places.keys()];
    this.items.forEach((item, i) => this.places.set(item as T, i));
    this.holes = 0;
  }
}
