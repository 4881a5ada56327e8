/** `npm start`: installs what is missing, builds the client if its sources have changed, and starts the sandbox. */
import { installPackages } from './install.mjs';

installPackages();
// Generates code first, because the sandbox imports it.
await import('./generate.mjs');
// Runs the server in this process, so that ending `npm start` also ends the server.
await import('tsx');
await import('./serve.ts');
