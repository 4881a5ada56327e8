/** Lets the host app download another package of the client's scripts and run it. Throws an error if that fails. */
import { ask } from './ask';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

export async function loadHostPackage(name: string): Promise<void> {
  const host = miniGameHost() as MiniGameHost;
  if (!host.loadSubpackage) {
    // Asks the player to update the app, because logging in again wouldn't help.
    host.showModal?.({ title: '', content: '当前应用版本过低，请更新后再进入游戏', showCancel: false });
    throw new Error('the host app is too old to load further script packages');
  }
  await ask(host.loadSubpackage.bind(host), { name });
}
