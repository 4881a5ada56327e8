/** `npm start`: installs what is missing, builds what changed, and serves the client with the sandbox beside it. */
import { installPackages } from './install.mjs';

installPackages();
// The server's own code imports what is generated.
await import('./generate.mjs');
// It runs in this process, which `exec` puts in place of the shell: whoever ends `npm start` ends the server.
await import('tsx');
await import('./serve.ts');
