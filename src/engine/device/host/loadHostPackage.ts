/** Downloads another package of the mini-game's scripts and runs it. Throws an error if that fails. */
import { ask } from './ask';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

export async function loadHostPackage(name: string): Promise<void> {
  const host = miniGameHost() as MiniGameHost;
  if (!host.loadSubpackage) {
    // Logging in again wouldn't help, so the message asks the player to update the app.
    host.showModal?.({ title: '', content: '当前应用版本过低，请更新后再进入游戏', showCancel: false });
    throw new Error('the host app is too old to load further script packages');
  }
  await ask(host.loadSubpackage.bind(host), { name });
}
