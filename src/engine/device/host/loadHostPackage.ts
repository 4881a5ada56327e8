/** Fetches another package of the mini-game's own scripts, and runs it; rejects when it can't be had. */
import { ask } from './ask';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

export async function loadHostPackage(name: string): Promise<void> {
  const host = miniGameHost() as MiniGameHost;
  if (!host.loadSubpackage) {
    // No new login helps here, so she is told what does.
    host.showModal?.({ title: '', content: '当前应用版本过低，请更新后再进入游戏', showCancel: false });
    throw new Error('this host is too old for games in several packages');
  }
  await ask(host.loadSubpackage.bind(host), { name });
}
