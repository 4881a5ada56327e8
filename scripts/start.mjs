/** `npm start`: installs what is missing, builds what changed, and serves the client with the sandbox beside it. */
import { installPackages, tool } from './install.mjs';

installPackages();
// The server's own code imports what is generated.
await import('./generate.mjs');
tool('tsx', ['scripts/serve.ts', ...process.argv.slice(2)]);
