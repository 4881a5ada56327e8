/**
 * Player accounts of the test server that imitates the operator's web server. If a file is given, accounts are saved
 * there, with hashes in place of passwords.
 */
import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { reportFirstFault } from '../game/reportFault';
import { SavedFile } from '../SavedFile';

interface Password {
  salt: string;
  hash: string;
}

/** Milliseconds after a login during which the account counts as logged in. */
const LOGIN_HOLDS = 24 * 3_600_000;
const HASH_BYTES = 32;

export class Accounts {
  /** Secret key with which `sign` signs values. */
  private key = randomBytes(HASH_BYTES).toString('hex');
  private passwords = new Map<string, Password>();
  /** Time of each account's last login. */
  private logins = new Map<string, number>();
  /** Token of each account's last login, for accounts that log in through a platform such as an app store. */
  private tokens = new Map<string, string>();
  /** Setting that each device has saved, by the device's ID. The client saves the player's language there. */
  private preferences = new Map<string, string>();
  private readonly file?: SavedFile;
  /** True if the file contains all changes. */
  private isSaved = true;
  private readonly attempt = reportFirstFault("the accounts can't be saved to their file");

  constructor(path?: string) {
    if (!path) return;
    this.file = new SavedFile(path);
    const saved = this.file.read();
    if (!saved) return;
    const { key, passwords, logins, tokens = [], preferences = [] } = saved;
    this.key = key;
    this.passwords = new Map(passwords);
    this.logins = new Map(logins);
    this.tokens = new Map(tokens);
    this.preferences = new Map(preferences);
  }

  /** Returns false if the name is taken. */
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

  /** Returns true if the account's last login is still valid. */
  isLoggedIn(userName: string, now: number) {
    return now - (this.logins.get(userName) ?? 0) < LOGIN_HOLDS;
  }

  /** Returns true if the token fits the account. Accounts with a password have no token, so any token fits. */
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

  /** Signs values. When a client sends them back later, the signature proves that nobody has changed them. */
  sign(...values: (string | number)[]) {
    return createHmac('sha256', this.key).update(values.join('\n')).digest('hex');
  }

  private save() {
    this.isSaved = false;
    this.keep();
  }

  /**
   * Saves the accounts if their file is missing or out of date: because the disk was full, or because somebody has
   * deleted the file.
   */
  keep() {
    const { file } = this;
    if (!file || (this.isSaved && file.isThere)) return;
    const { key, passwords, logins, tokens, preferences } = this;
    const lists = {
      passwords: [...passwords],
      logins: [...logins],
      tokens: [...tokens],
      preferences: [...preferences],
    };
    this.attempt(() => {
      file.write(JSON.stringify({ key, ...lists }), 0o600);
      this.isSaved = true;
    });
  }
}

function hashOf(password: string, salt: string) {
  return scryptSync(password, salt, HASH_BYTES, { N: 4096 });
}
