/** What comes due on the server's clock, the next one first. Each is written down by itself: most come and go alone. */
export interface Deadline {
  time: number;
  /** The feature and its function in `due`, such as "mail.letterEnds". */
  name: string;
  /** 0 for nobody's. */
  playerId: number;
  payload: unknown;
}

/** As it is kept, in the order in which it comes due. */
export interface KeptDeadline extends Deadline {
  /** Those of older worlds have none. */
  id?: number;
}

export class Deadlines {
  private lastId = 0;
  /** Up to here they stand, whatever is refused. */
  private settledId = 0;
  private readonly byPlayer = new Map<number, Set<KeptDeadline>>();
  /** What the world's file lacks, by id; null for those that are over. */
  readonly unwritten = new Map<number, KeptDeadline | null>();

  constructor(private readonly list: KeptDeadline[]) {
    this.lastId = Math.max(0, ...list.map(({ id = 0 }) => id));
    for (const deadline of list) {
      deadline.id ??= ++this.lastId;
      this.ofPlayer(deadline.playerId).add(deadline);
    }
  }

  get next(): Deadline | undefined {
    return this.list.at(0);
  }

  /** After those of the same time. */
  add(deadline: Deadline) {
    const id = ++this.lastId;
    // It is as it was when it was set, whatever becomes of what it was made from.
    const kept: KeptDeadline = { ...JSON.parse(JSON.stringify(deadline)), id };
    this.list.splice(this.placeOf(kept.time), 0, kept);
    this.ofPlayer(kept.playerId).add(kept);
    this.unwritten.set(id, kept);
  }

  /** Takes out the next one. */
  shift(): Deadline | undefined {
    const deadline = this.list.shift();
    if (!deadline) return undefined;
    this.ofPlayer(deadline.playerId).delete(deadline);
    this.unwritten.set(deadline.id as number, null);
    return deadline;
  }

  settle() {
    this.settledId = this.lastId;
  }

  /** What a player awaits since they were settled was never set. */
  takeBack(playerId: number) {
    const own = this.ofPlayer(playerId);
    for (const deadline of own) {
      const id = deadline.id as number;
      if (id <= this.settledId) continue;
      this.list.splice(this.list.indexOf(deadline), 1);
      own.delete(deadline);
      this.unwritten.delete(id);
    }
  }

  /** Whether a player awaits this already; the payload is a plain value. */
  has(name: string, playerId: number, payload: unknown) {
    return [...this.ofPlayer(playerId)].some((other) => other.name === name && other.payload === payload);
  }

  private ofPlayer(playerId: number) {
    const own = this.byPlayer.get(playerId) ?? new Set();
    this.byPlayer.set(playerId, own);
    return own;
  }

  /** Before the first one that comes later. */
  private placeOf(time: number) {
    let [from, to] = [0, this.list.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (this.list[middle].time <= time) from = middle + 1;
      else to = middle;
    }
    return from;
  }
}
