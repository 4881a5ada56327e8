/** All that the stand-in server remembers: the players, and what they share. Kept in a file where one is named. */
import { newPlayer, type Player } from './Player';
import { noteRead } from './reckon';
import { newTimes, type Times } from './Timetable';
import { WorldFile } from './WorldFile';

const FIRST_PLAYER_ID = 10_001;

interface Kept {
  /** When the server opened. */
  openTime: number;
  players: Player[];
  times: Times;
  /** What each feature keeps for all players, by the feature's name. */
  shared: Record<string, any>;
}

/** What changes as one: what a feature keeps, for a player or for all; without a feature, a player's own fields or the times. */
type Change = [playerId: number, feature: string, value: any];

export class World {
  private readonly kept: Kept;
  private readonly byIds = new Map<number, Player>();
  private readonly file?: WorldFile;
  /** What somebody has had in hand since the last `keep`, and may have changed. */
  private readonly touched = new Map<Player | null, Set<string>>();
  /** The texts in the file, by player and feature. */
  private readonly written = new Map<string, string>();

  constructor(now: number, path?: string) {
    this.kept = { openTime: now, players: [], times: newTimes(now), shared: {} };
    if (!path) return;
    this.file = new WorldFile(path);
    const { whole, lines } = this.file.read();
    if (whole) Object.assign(this.kept, JSON.parse(whole));
    for (const player of this.kept.players) this.byIds.set(player.playerId, player);
    for (const line of lines) for (const change of JSON.parse(line) as Change[]) this.take(change, now);
    // Who was kept before players had all of this gets the rest.
    this.kept.players = this.kept.players.map((player) => ({ ...newPlayer(player.playerId, '', now), ...player }));
    for (const player of this.kept.players) this.byIds.set(player.playerId, player);
    this.file.write(JSON.stringify(this.kept));
  }

  get openTime() {
    return this.kept.openTime;
  }

  get times() {
    return this.kept.times;
  }

  /** Everybody, online or away. */
  get players(): readonly Player[] {
    return this.kept.players;
  }

  byOpenId(openId: string) {
    return this.kept.players.find((player) => player.openId && player.openId === openId) ?? null;
  }

  isNameTaken(nickname: string, by: Player) {
    return this.kept.players.some((player) => player !== by && player.nickname === nickname);
  }

  byName(name: string) {
    return this.kept.players.find(({ nickname }) => nickname === name) ?? null;
  }

  byId(id: number) {
    return this.byIds.get(id) ?? null;
  }

  /** A new account's role; the town's own people have ids of their own. */
  add(openId: string, now: number, own: Partial<Player>): Player {
    const accounts = this.kept.players.filter((player) => player.openId).length;
    const player = { ...newPlayer(FIRST_PLAYER_ID + accounts, openId, now), ...own };
    this.kept.players.push(player);
    this.byIds.set(player.playerId, player);
    this.touch(player);
    return player;
  }

  /** What a feature keeps for all players, made at its first use: plain data without 64-bit values. */
  state<T>(feature: string, make: () => T): T {
    this.kept.shared[feature] ??= make();
    this.touch(null, feature);
    noteRead(`shared ${feature}`, () => this.kept.shared[feature]);
    return this.kept.shared[feature];
  }

  // ---- what lasts

  /** Whoever gets one of these may change it: what a feature keeps, a player's own fields, or the times. */
  touch(owner: Player | null, feature = '') {
    const features = this.touched.get(owner);
    if (features) features.add(feature);
    else this.touched.set(owner, new Set([feature]));
  }

  /** Whether something of hers may have changed since the last `keep`. */
  isTouched(player: Player) {
    return this.touched.has(player);
  }

  /** From now on all that changed stands, however the server ends. */
  keep() {
    const changes = this.file ? this.changes() : [];
    if (changes.length) {
      const line = changes.map(({ id, feature, text }) => `[${id},${JSON.stringify(feature)},${text}]`).join();
      try {
        const isFull = this.file?.note(`[${line}]`);
        for (const { id, feature, text } of changes) this.written.set(`${id} ${feature}`, text);
        if (isFull) this.file?.write(JSON.stringify(this.kept));
      } catch (error) {
        // What has happened has happened: play goes on, and all of it is written once there is room.
        console.error("The world can't be written now:", error);
        return;
      }
    }
    this.touched.clear();
  }

  private changes() {
    return [...this.touched].flatMap(([owner, features]) =>
      // Her own fields are written without a word, beside a feature's.
      [...(owner ? features.add('') : features)].flatMap((feature) => {
        const id = owner?.playerId ?? 0;
        const text = JSON.stringify(this.valueOf(owner, feature)) ?? 'null';
        return this.written.get(`${id} ${feature}`) === text ? [] : [{ id, feature, text }];
      }),
    );
  }

  private valueOf(owner: Player | null, feature: string): unknown {
    if (feature) return (owner?.features ?? this.kept.shared)[feature];
    return owner ? { ...owner, features: undefined } : this.kept.times;
  }

  /** Takes a change from the journal. */
  private take([playerId, feature, value]: Change, now: number) {
    if (!playerId) {
      if (feature) this.kept.shared[feature] = value;
      else this.kept.times = value;
      return;
    }
    let player = this.byId(playerId);
    if (!player) {
      player = newPlayer(playerId, '', now);
      this.kept.players.push(player);
      this.byIds.set(playerId, player);
    }
    if (feature) player.features[feature] = value;
    else Object.assign(player, value);
  }
}
