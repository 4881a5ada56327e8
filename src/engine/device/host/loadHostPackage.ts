/** Fetches another package of the mini-game's own scripts, and runs it; rejects when it can't be had. */
import { ask } from './ask';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

export async function loadHostPackage(name: string): Promise<void> {
  const host = miniGameHost() as MiniGameHost;
  if (!host.loadSubpackage) throw new Error('this host is too old for games in several packages');
  await ask(host.loadSubpackage.bind(host), { name });
}
