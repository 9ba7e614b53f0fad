import { log } from './log.ts';

interface HeapPair<K, V> {
  key: K;
  value: V;
}

/** Keeps the pair whose key comes first on top. `compare` is negative when its first key belongs nearer the top. */
export class Heap<K, V> {
  // The children of position i stand at 2i + 1 and 2i + 2.
  private readonly pairs: HeapPair<K, V>[];

  constructor(
    private readonly compare: (a: K, b: K) => number,
    pairs: readonly HeapPair<K, V>[] = [],
  ) {
    this.pairs = [...pairs];
    for (let i = (this.count >> 1) - 1; i >= 0; i--) this.sink(i);
    log(this.pairs);
  }

  get count(): number {
    return this.pairs.length;
  }

  /** The top pair, which stays. */
  peek(): HeapPair<K, V> | null {
    return this.pairs[0] ?? null;
  }

  push(key: K, value: V): void {
    this.pairs.push({ key, value });
    this.rise(this.count - 1);
    log(this.pairs);
  }

  /** Takes the top pair. */
  shift(): HeapPair<K, V> | null {
    const top = this.peek();
    const last = this.pairs.pop();
    if (last && this.count > 0) {
      this.pairs[0] = last;
      this.sink(0);
    }
    log(this.pairs);
    return top;
  }

  private rise(from: number): void {
    let i = from;
    while (i > 0 && this.isBefore(i, (i - 1) >> 1)) i = this.swap(i, (i - 1) >> 1);
  }

  private sink(from: number): void {
    let i = from;
    for (let child = 2 * i + 1; child < this.count; child = 2 * i + 1) {
      if (child + 1 < this.count && this.isBefore(child + 1, child)) child++;
      if (!this.isBefore(child, i)) return;
      i = this.swap(i, child);
    }
  }

  private isBefore(i: number, other: number): boolean {
    return this.compare(this.pairs[i].key, this.pairs[other].key) < 0;
  }

  private swap(i: number, other: number): number {
    [this.pairs[i], this.pairs[other]] = [this.pairs[other], this.pairs[i]];
    return other;
  }
}

/** The smallest key on top. */
export default class AscendingHeap<V> extends Heap<number, V> {
  constructor(pairs?: readonly HeapPair<number, V>[]) {
    super((a, b) => (a > b ? 1 : -1), pairs);
  }
}
