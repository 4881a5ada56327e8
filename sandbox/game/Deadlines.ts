/**
 * A deadline is a planned call of a feature's function, for example when a team's time at a location is over.
 * `Deadlines` sorts them by time, and saves each of them separately.
 */
export interface Deadline {
  time: number;
  /** Name of the feature and of its function in `due` (see `Feature.ts`), such as "invest.ends". */
  name: string;
  /** Id of the player whom this planned event concerns, or 0 if it concerns no single player. */
  playerId: number;
  payload: unknown;
}

/** A deadline as it is saved. */
export interface KeptDeadline extends Deadline {
  /** Missing if an older version of the server saved the deadline. */
  id?: number;
}

export class Deadlines {
  private lastId = 0;
  /** If a request fails, the planned events with a higher id are removed, because this request has added them. */
  private settledId = 0;
  private readonly byPlayer = new Map<number, Set<KeptDeadline>>();
  /**
   * Planned events (deadlines) that were added or removed since the world's file was last written, by id. Null stands
   * for a removed event.
   */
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

  /** Adds a deadline behind all others that have the same time. */
  add(deadline: Deadline) {
    const id = ++this.lastId;
    // Copies the payload, because the caller may change the original later.
    const kept: KeptDeadline = { ...JSON.parse(JSON.stringify(deadline)), id };
    this.list.splice(this.placeOf(kept.time), 0, kept);
    this.ofPlayer(kept.playerId).add(kept);
    this.unwritten.set(id, kept);
  }

  /** Removes the next deadline and returns it. */
  shift(): Deadline | undefined {
    const deadline = this.list.shift();
    if (!deadline) return undefined;
    this.ofPlayer(deadline.playerId).delete(deadline);
    this.unwritten.set(deadline.id as number, null);
    return deadline;
  }

  /** After this call, `takeBack` only removes planned events that are added later. */
  settle() {
    this.settledId = this.lastId;
  }

  /** Removes the planned events that a failed request has added for this player. */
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

  /**
   * Returns true if an event with this name and payload is already planned for the player. The payload must be a simple
   * value such as a string, because it is compared with `===`.
   */
  has(name: string, playerId: number, payload: unknown) {
    return [...this.ofPlayer(playerId)].some((other) => other.name === name && other.payload === payload);
  }

  private ofPlayer(playerId: number) {
    const own = this.byPlayer.get(playerId) ?? new Set();
    this.byPlayer.set(playerId, own);
    return own;
  }

  /** Returns the index at which to insert a deadline with this time. */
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
