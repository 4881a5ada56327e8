/** The entry of the web pages and of the native shell's page. */
import { ClientBootstrap } from './ClientBootstrap';
import { loadChannelScripts } from './channelScripts';

// The native shell reads it.
Object.assign(globalThis, { screenOrientation: 'portrait' });

void loadChannelScripts().then(() => ClientBootstrap.start());
if (import.meta.env.VITE_DOOR) void import('./door');
