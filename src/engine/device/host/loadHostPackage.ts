/** Fetches another package of the mini-game's own scripts, and runs it; rejects when it can't be had. */
import { ask } from './ask';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

export async function loadHostPackage(name: string): Promise<void> {
  const host = miniGameHost() as MiniGameHost;
  // A host too old for packages has fetched all scripts at the start.
  if (host.loadSubpackage) await ask(host.loadSubpackage.bind(host), { name });
}
