/** Lets the host app download another package of the client's scripts and run it. Throws an error if that fails. */
import { ask } from './ask';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

export async function loadHostPackage(name: string): Promise<void> {
  const host = miniGameHost() as MiniGameHost;
  if (!host.loadSubpackage) {
    // Trying again wouldn't help, so ask the player to update the app.
    host.showModal?.({ title: '', content: '当前应用版本过低，请更新后再进入游戏', showCancel: false });
    throw new Error('the host app is too old to load further script packages');
  }
  await ask(host.loadSubpackage.bind(host), { name });
}
