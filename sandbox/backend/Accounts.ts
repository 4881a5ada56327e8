/** The players' accounts of the stand-in back office, kept in a file where one is named; of a password only its hash. */
import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

interface Password {
  salt: string;
  hash: string;
}

/** So long after its login an account passes the check. */
const LOGIN_HOLDS = 24 * 3_600_000;
const HASH_BYTES = 32;

export class Accounts {
  /** Signs what the back office hands out. */
  private key = randomBytes(HASH_BYTES).toString('hex');
  private passwords = new Map<string, Password>();
  /** When each account last proved who it is. */
  private logins = new Map<string, number>();
  /** What proves the last login of those who come by a channel. */
  private tokens = new Map<string, string>();
  /** What each device was set to. */
  private preferences = new Map<string, string>();

  constructor(private readonly file?: string) {
    if (!file || !existsSync(file)) return;
    const { key, passwords, logins, tokens = [], preferences = [] } = JSON.parse(readFileSync(file, 'utf8'));
    this.key = key;
    this.passwords = new Map(passwords);
    this.logins = new Map(logins);
    this.tokens = new Map(tokens);
    this.preferences = new Map(preferences);
  }

  /** False for a name that is taken. */
  register(userName: string, password: string) {
    if (this.passwords.has(userName)) return false;
    const salt = randomBytes(16).toString('hex');
    this.passwords.set(userName, { salt, hash: hashOf(password, salt).toString('hex') });
    this.save();
    return true;
  }

  isPassword(userName: string, password: string) {
    const kept = this.passwords.get(userName);
    return !!kept && timingSafeEqual(hashOf(password, kept.salt), Buffer.from(kept.hash, 'hex'));
  }

  enter(userName: string, now: number, token = '') {
    this.logins.set(userName, now);
    if (token) this.tokens.set(userName, token);
    this.save();
  }

  /** Whether the account's player has logged in lately. */
  isLoggedIn(userName: string, now: number) {
    return now - (this.logins.get(userName) ?? 0) < LOGIN_HOLDS;
  }

  /** Accounts without a token are known by their password. */
  isToken(userName: string, token: string) {
    const known = this.tokens.get(userName);
    return !known || token === known;
  }

  preferenceOf(deviceId: string) {
    return this.preferences.get(deviceId) ?? '';
  }

  prefer(deviceId: string, value: string) {
    this.preferences.set(deviceId, value);
    this.save();
  }

  /** What only this back office can have written. */
  sign(...values: (string | number)[]) {
    return createHmac('sha256', this.key).update(values.join('\n')).digest('hex');
  }

  private save() {
    if (!this.file) return;
    mkdirSync(dirname(this.file), { recursive: true });
    const { key, passwords, logins, tokens, preferences } = this;
    const lists = {
      passwords: [...passwords],
      logins: [...logins],
      tokens: [...tokens],
      preferences: [...preferences],
    };
    writeFileSync(`${this.file}.new`, JSON.stringify({ key, ...lists }), { mode: 0o600 });
    renameSync(`${this.file}.new`, this.file);
  }
}

function hashOf(password: string, salt: string) {
  return scryptSync(password, salt, HASH_BYTES, { N: 4096 });
}
