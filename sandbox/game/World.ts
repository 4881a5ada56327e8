/** All that the stand-in server remembers: the players, and what they share. Kept in a file where one is named. */
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { newPlayer, type Player } from './Player';
import { noteRead } from './reckon';
import { newTimes, type Times } from './Timetable';

const SAVE_DELAY = 500;
const FIRST_PLAYER_ID = 10_001;

interface Kept {
  /** When the server opened. */
  openTime: number;
  players: Player[];
  times: Times;
  /** What each feature keeps for all players, by the feature's name. */
  shared: Record<string, any>;
}

export class World {
  private readonly kept: Kept;
  private saving: ReturnType<typeof setTimeout> | undefined;

  constructor(
    now: number,
    private readonly file?: string,
  ) {
    this.kept = { openTime: now, players: [], times: newTimes(now), shared: {} };
    if (file && existsSync(file)) Object.assign(this.kept, JSON.parse(readFileSync(file, 'utf8')));
    // Who was kept before players had all of this gets the rest.
    this.kept.players = this.kept.players.map((player) => ({ ...newPlayer(player.playerId, '', now), ...player }));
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
    return this.kept.players.find(({ playerId }) => playerId === id) ?? null;
  }

  /** A new account's role; the town's own people have ids of their own. */
  add(openId: string, now: number, own: Partial<Player>): Player {
    const accounts = this.kept.players.filter((player) => player.openId).length;
    const player = { ...newPlayer(FIRST_PLAYER_ID + accounts, openId, now), ...own };
    this.kept.players.push(player);
    return player;
  }

  /** What a feature keeps for all players, made at its first use: plain data without 64-bit values. */
  state<T>(feature: string, make: () => T): T {
    this.kept.shared[feature] ??= make();
    noteRead(`shared ${feature}`, () => this.kept.shared[feature]);
    return this.kept.shared[feature];
  }

  /** Writes the file a moment later, once for many changes. */
  saveSoon() {
    if (this.file) this.saving ??= setTimeout(() => this.save(), SAVE_DELAY);
  }

  private save() {
    this.saving = undefined;
    if (!this.file) return;
    mkdirSync(dirname(this.file), { recursive: true });
    // Never half a file, whatever ends the server.
    writeFileSync(`${this.file}.new`, JSON.stringify(this.kept));
    renameSync(`${this.file}.new`, this.file);
  }
}
