/** The entry of the web pages and of the native shell's page: what can begin at once does, while the client itself is on its way. */
import { loader } from '../engine';
import { settings } from '../runtime/boot/settings';
import { loadChannelScripts } from './channelScripts';
import { FIRST_FILES, readAtlases, readVersions } from './fileLists';
import { openPage } from './openPage';

// The native shell reads it.
Object.assign(globalThis, { screenOrientation: 'portrait' });

async function start() {
  loader.basePath = settings.resources;
  const versions = readVersions().catch(() => null);
  const stage = openPage();
  await Promise.all([versions, loadChannelScripts(), stage]);
  // What can't be had now is asked for again by the client, which also tells the player.
  const lists = versions.then(async (known) => !!known && !!(await readAtlases().catch(() => null)));
  void lists.then((known) => known && loader.load(FIRST_FILES));
  const { ClientBootstrap } = await import('./ClientBootstrap');
  await ClientBootstrap.start({ openStage: () => stage, lists });
}

start().catch((error) => {
  // Without a renderer there is no stage to say it on.
  const fault = document.getElementById('fault');
  if (fault) fault.hidden = false;
  throw error;
});
if (import.meta.env.VITE_DOOR) void import('./door');
