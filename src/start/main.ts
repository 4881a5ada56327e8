/** The entry of the web pages and of the native shell's page: what can begin at once does, while the client itself is on its way. */
import { loadChannelScripts } from './channelScripts';
import { openPage } from './openPage';

/** In milliseconds. A client that is here sooner opens the stage itself, when the graphics card has drawn the page. */
const NEAR = 50;

// The native shell reads it.
Object.assign(globalThis, { screenOrientation: 'portrait' });

async function start() {
  let stage: Promise<void> | undefined;
  const openStage = () => {
    stage ??= openPage();
    return stage;
  };
  setTimeout(() => openStage().catch(showFault), NEAR);
  await loadChannelScripts();
  const { ClientBootstrap } = await import('./ClientBootstrap');
  await ClientBootstrap.start({ openStage });
}

/** Without a renderer there is no stage to say it on. */
function showFault() {
  const fault = document.getElementById('fault');
  if (fault) fault.hidden = false;
}

start().catch((error) => {
  showFault();
  throw error;
});
