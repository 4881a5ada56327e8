/** Tests that only one server at a time can use a saved world, and that a killed server never blocks the next one. */
import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { claimWorld } from './claimWorld';

/** Not in `tmpdir()`: the paths of socket files must be short, and that folder's path is long on macOS. */
const newWorld = () => join(mkdtempSync('/tmp/world-'), 'world.json');

it('refuses a second server, even after somebody has deleted all files', async () => {
  const world = newWorld();
  await claimWorld(world);
  await expect(claimWorld(world)).rejects.toThrow(`${process.pid}`);
  rmSync(dirname(world), { recursive: true });
  await expect.poll(() => existsSync(dirname(world)) && readdirSync(dirname(world))).toHaveLength(1);
  await expect(claimWorld(world)).rejects.toThrow(`${process.pid}`);
});

it('accepts exactly one of several servers that start at the same moment', async () => {
  const world = newWorld();
  const starts = await Promise.allSettled([1, 2, 3, 4].map(() => claimWorld(world)));
  expect(starts.filter(({ status }) => status === 'fulfilled')).toHaveLength(1);
});

it('ignores a server that was killed', async () => {
  const world = newWorld();
  const left = `${world}.server-${process.pid}-0`;
  const script = `require('net').createServer().listen('${left}', () => process.kill(process.pid, 'SIGKILL'))`;
  spawnSync(process.execPath, ['-e', script]);
  expect(readdirSync(dirname(world))).toHaveLength(1);
  await claimWorld(world);
  expect(readdirSync(dirname(world))).toHaveLength(1);
});
