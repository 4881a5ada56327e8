/** The entry of the web pages and of the native shell's page. */
import { ClientBootstrap } from './ClientBootstrap';
import { loadChannelScripts } from './channelScripts';

// The native shell reads it.
Object.assign(globalThis, { screenOrientation: 'portrait' });

loadChannelScripts()
  .then(() => ClientBootstrap.start())
  .catch((error) => {
    // Without a renderer there is no stage to say it on.
    const fault = document.getElementById('fault');
    if (fault) fault.hidden = false;
    throw error;
  });
if (import.meta.env.VITE_DOOR) void import('./door');
