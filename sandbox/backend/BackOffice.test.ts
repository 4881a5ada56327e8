/** Tests the player accounts of `BackOffice`, which imitates the web server of the game's operator. */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it, vi } from 'vitest';
import { Accounts } from './Accounts';
import { BackOffice } from './BackOffice';

/**
 * Both tests share this temporary folder but save to different paths in it, so neither sees the
 * other's accounts.
 */
const folder = mkdtempSync(join(tmpdir(), 'accounts-'));
const file = join(folder, 'accounts.json');
afterAll(() => rmSync(folder, { recursive: true }));

/** Starts the web server with the accounts that are in the file. */
function start(path = file) {
  const office = new BackOffice();
  // Accounts are read from the file here, so a second call with the same path acts as a restart.
  // Requests look up `accounts` when they run, so it can still be replaced after construction.
  office.accounts = new Accounts(path);
  return office;
}

/**
 * An unknown path or a cut connection gives null here, while an empty reply makes `JSON.parse`
 * throw.
 */
const ask = async (office: BackOffice, path: string, form: Record<string, string>) =>
  JSON.parse((await office.reply(path, form)) ?? 'null');

it('keeps accounts and settings after a restart, but never saves a password', async () => {
  const account = { userName: 'ning', password: 'plum blossom' };
  const first = start();
  expect((await ask(first, '/account/register.do', account)).code).toBe(200);
  expect((await ask(first, '/account/register.do', account)).desc).toBe('账号已存在');

  const language = { deviceId: 'phone', configValue: 'US' };
  await ask(first, '/client/add.do', language);

  const second = start();
  expect((await ask(second, '/client/get.do', language)).content).toBe('US');
  // Sends no token, which is accepted because a login with a password stores none.
  const check = () => ask(second, '/account/check.do', { openId: 'ning' });
  expect((await ask(second, '/account/login.do', { ...account, password: 'plum' })).code).toBe(-100);
  // Neither registering nor a refused login counts as a login, so the check still fails.
  expect((await check()).resultCode).toBe(0);
  expect((await ask(second, '/account/login.do', account)).code).toBe(200);
  expect((await check()).resultCode).toBe(1);
  // "plum" is part of both the right and the wrong password. Salts and hashes are hexadecimal, so
  // they can't contain it by chance.
  expect(readFileSync(file, 'utf8')).not.toContain('plum');
});

it('keeps a new account that could not be saved, and saves it as soon as that works again', async () => {
  const blocked = join(folder, 'full disk');
  // A file in place of the folder makes each attempt to save fail.
  writeFileSync(blocked, '');
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const office = start(join(blocked, 'accounts.json'));
  const account = { userName: 'ning', password: 'plum blossom' };
  expect((await ask(office, '/account/register.do', account)).code).toBe(200);
  expect((await ask(office, '/account/login.do', account)).code).toBe(200);
  // Registering and logging in each try to save, but only the first failure is reported.
  expect(log).toHaveBeenCalledOnce();
  rmSync(blocked);
  // Nothing has changed since the failed attempts, so this writes only because the accounts still
  // count as unsaved.
  office.accounts.keep();
  expect((await ask(start(join(blocked, 'accounts.json')), '/account/login.do', account)).code).toBe(200);
});
