/** Serves the client from its sources, with the sandbox beside it, and reloads the page when they change. */
import { createServer as createVite } from 'vite';
import { startSandbox } from '../sandbox/server';

const port = Number(process.env.PORT ?? 8080);

const vite = await createVite({
  server: { middlewareMode: true, hmr: { port: port + 1 } },
  appType: 'spa',
  logLevel: 'warn',
});
const { game } = await startSandbox(port, vite.middlewares);
game.neighbours.live();
console.log(`\n  The game is open at http://localhost:${port}\n`);
