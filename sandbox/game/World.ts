/** All data of the game server: the players, and what they share. Saved to a file if a path is given. */
import { eItem } from '../../src/core/defs/eItem';
import { Deadlines, type KeptDeadline } from './Deadlines';
import { Entry } from './Entry';
import { newPlayer, type Player } from './Player';
import { noteRead } from './reckon';
import { reportFirstFault } from './reportFault';
import { newTimes, type Times } from './Timetable';
import { Watch } from './Watch';
import { WorldFile } from './WorldFile';

const FIRST_PLAYER_ID = 10_001;

interface Kept {
  /** When this world was created: the server's opening day. */
  openTime: number;
  players: Player[];
  times: Times & { deadlines: KeptDeadline[] };
  /** Data that each feature stores for all players together, by the feature's name. */
  shared: Record<string, any>;
}

/** One change in the journal: the player's id (0 for shared data), the feature's name, and the feature's new data. */
type Change = [playerId: number, feature: string, value: any];
/**
 * A change in the journal normally begins with a player's id and a feature's name. A change of a planned event
 * (deadline) begins with this number and the event's id.
 */
const DEADLINE = -1;

export class World {
  private readonly kept: Kept;
  private readonly file?: WorldFile;
  /** All players, online or not, including simulated ones. */
  readonly players: Player[] = [];
  private readonly byIds = new Map<number, Player>();
  readonly times: Times;
  readonly deadlines: Deadlines;
  private readonly shared: Record<string, any>;
  /** Data whose latest changes can still be undone if the current request fails. */
  private readonly changed = new Set<Entry>();
  /** Changed data that isn't in the file yet. */
  private readonly unwritten = new Set<Entry>();
  private readonly attempt = reportFirstFault("the world can't be saved to its file");

  constructor(now: number, path?: string) {
    const kept: Kept = { openTime: now, players: [], times: { ...newTimes(now), deadlines: [] }, shared: {} };
    this.kept = kept;
    if (path) {
      this.file = new WorldFile(path);
      const { whole, lines } = this.file.read();
      Object.assign(kept, whole);
      replay(kept, lines);
      kept.times.ahead = Math.round(kept.times.ahead);
      roundTimes(kept);
      // If a field was added to `Player` after a player was saved, the player gets the field's initial value.
      kept.players = kept.players.map((player) => ({ ...newPlayer(player.playerId, '', now), ...player }));
    }
    this.deadlines = new Deadlines(kept.times.deadlines);
    this.file?.write(JSON.stringify(kept));
    this.times = this.entry(0, '', () => ({ ...kept.times, deadlines: undefined })).watch.view(kept.times);
    this.shared = this.entries(0, kept.shared).view(kept.shared);
    for (const player of kept.players) this.show(player);
  }

  get openTime() {
    return this.kept.openTime;
  }

  byOpenId(openId: string) {
    return this.players.find((player) => player.openId && player.openId === openId) ?? null;
  }

  byName(name: string) {
    return this.players.find(({ nickname }) => nickname === name) ?? null;
  }

  byId(id: number) {
    return this.byIds.get(id) ?? null;
  }

  /** Adds a player. A real player gets the next free id. For a simulated player, `own` contains the id. */
  add(openId: string, now: number, own: Partial<Player>): Player {
    const accounts = openId ? this.kept.players.filter((player) => player.openId).length : 0;
    const player = { ...newPlayer(FIRST_PLAYER_ID + accounts, openId, now), ...own };
    this.kept.players.push(player);
    return this.show(player, true);
  }

  /**
   * Returns the data that a feature stores for all players together; `make` creates it at first use. It is saved as
   * JSON, so it must not contain a `bigint`.
   */
  state<T>(feature: string, make: () => T): T {
    this.shared[feature] ??= make();
    return this.shared[feature];
  }

  /** Returns the data that a feature stores for all players together, or undefined if there is none yet. */
  known<T>(feature: string): T | undefined {
    return this.shared[feature];
  }

  // ---- detecting, undoing and saving changes

  private entry(playerId: number, feature: string, read: () => unknown, isNew = false) {
    return new Entry(playerId, feature, read, (entry) => this.changed.add(entry), isNew);
  }

  /** Watches the data of each feature separately. If `isNew` is set, all data counts as changed. */
  private entries(playerId: number, kept: Record<string, any>, isNew = false) {
    const entries = new Map<string, Entry>();
    const entryOf = (feature: string) => {
      const entry = entries.get(feature) ?? this.entry(playerId, feature, () => kept[feature], isNew);
      entries.set(feature, entry);
      return entry;
    };
    if (isNew) for (const feature of Object.keys(kept)) entryOf(feature).change();
    return new Watch(
      (feature, isWhole) => entryOf(feature).change(isWhole),
      (feature) => {
        noteRead(entryOf(feature));
        return entryOf(feature).watch;
      },
    );
  }

  /** Adds a player to `players` and `byIds`, and watches their data for changes. */
  private show(player: Player, isNew = false) {
    const { playerId } = player;
    const own = this.entry(playerId, '', () => ({ ...player, features: undefined }), isNew);
    const features = this.entries(playerId, player.features, isNew);
    // When one of these `state` numbers has increased, `reckon.ts` calculates cached values again, such as the power of
    // talents (staff members). Changes of coins and `lastSeenTime` aren't counted, because they happen all the time,
    // and no cached value depends on them.
    const [fields, bag] = [{ state: 0 }, { state: 0 }];
    const within = new Watch((_, isWhole) => {
      own.change(isWhole);
      fields.state++;
    });
    const items = new Watch((refId) => {
      own.change();
      if (refId !== `${eItem.DOLLAR}`) bag.state++;
    });
    const shown = new Watch(
      (field, isWhole) => {
        own.change(isWhole);
        if (field === 'items') bag.state++;
        else if (field !== 'lastSeenTime') fields.state++;
      },
      (field) => {
        if (field === 'features') return features;
        noteRead(field === 'items' ? bag : fields);
        return field === 'items' ? items : within;
      },
    ).view(player);
    if (isNew) own.change();
    this.players.push(shown);
    this.byIds.set(playerId, shown);
    return shown;
  }

  /** Returns the players whose data has changes that `keep` hasn't saved yet. */
  changedPlayers(): Player[] {
    return [...this.changed].flatMap(({ playerId }) => this.byId(playerId) ?? []);
  }

  /** Undoes all changes to the player's data that `keep` hasn't saved yet. */
  takeBack(player: Player) {
    for (const { playerId, feature, earlier } of this.changed) {
      if (playerId !== player.playerId) continue;
      if (feature) player.features[feature] = earlier;
      else Object.assign(player, earlier);
    }
    this.deadlines.takeBack(player.playerId);
  }

  /**
   * Saves all changes. From now on, neither a crash nor a failed request can undo them. If `isAwaited` is true, waits
   * until they are on the disk, so that not even a power cut can.
   */
  keep(isAwaited = false) {
    const { file, unwritten, deadlines } = this;
    for (const entry of this.changed) {
      if (file && entry.isNews) unwritten.add(entry);
      entry.settle();
    }
    this.changed.clear();
    deadlines.settle();
    if (!file) return deadlines.unwritten.clear();
    const changes = [
      ...[...unwritten].map(({ playerId, feature, text }) => changeOf(playerId, feature, text)),
      ...[...deadlines.unwritten].map(([id, deadline]) => changeOf(DEADLINE, `${id}`, JSON.stringify(deadline))),
    ];
    // If this fails, for example because the disk is full, the next `keep` tries again to save everything.
    this.attempt(() => {
      const { isThere } = file;
      if (isThere && changes.length) file.note(`[${changes}]`, isAwaited);
      unwritten.clear();
      deadlines.unwritten.clear();
      if (!isThere || file.isFull) file.write(JSON.stringify(this.kept));
    });
  }
}

const changeOf = (playerId: number, feature: string, text: string) =>
  `[${playerId},${JSON.stringify(feature)},${text || null}]`;

/** Applies the journal's changes to the world that was read from the file. */
function replay(kept: Kept, lines: readonly Change[][]) {
  const deadlines = new Map<string, KeptDeadline | null>();
  for (const line of lines) {
    for (const change of line) {
      const [playerId, id, deadline] = change;
      if (playerId === DEADLINE) deadlines.set(id, deadline);
      else take(kept, change);
    }
  }
  const others = kept.times.deadlines.filter(({ id }) => !deadlines.has(`${id}`));
  const fresh = [...deadlines.values()].flatMap((deadline) => deadline ?? []);
  // Deadlines that an older server version saved have no id, but are in the right order already.
  kept.times.deadlines = [...others, ...fresh].sort((a, b) => a.time - b.time || (a.id ?? 0) - (b.id ?? 0));
}

/** All times since 2001 are higher than this number. */
const FIRST_TIME = 1e12;

/**
 * Rounds all times to whole milliseconds, because nobody could log in otherwise. In older versions of the server,
 * testers could set the clock ahead by a fraction of a millisecond.
 */
function roundTimes(data: any) {
  for (const key in data) {
    const value = data[key];
    if (typeof value === 'object') roundTimes(value);
    else if (typeof value === 'number' && value > FIRST_TIME) data[key] = Math.round(value);
  }
}

/**
 * Applies one change to a feature's data. If `feature` is empty, changes the player's own fields or, if `playerId` is
 * 0, the clock.
 */
function take(kept: Kept, [playerId, feature, value]: Change) {
  if (!playerId) {
    if (feature) kept.shared[feature] = value;
    else kept.times = { deadlines: kept.times.deadlines, ...value };
    return;
  }
  let player = kept.players.find((one) => one.playerId === playerId);
  if (!player) {
    player = newPlayer(playerId, '', 0);
    kept.players.push(player);
  }
  if (feature) player.features[feature] = value;
  else Object.assign(player, value);
}
