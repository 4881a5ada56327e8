/**
 * Server of the sandbox. One port serves everything that the client needs: files, the operator's web server (accounts,
 * server list and notices) and the game server.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { dirname, join } from 'node:path';
import { resourceHandler } from './assets/serve';
import { backendHandler, cashier, city, isChecked, openAccounts, roles } from './backend/backend';
import { orderOf, pay } from './game/features/recharge';
import { listed } from './game/features/share';
import { GameServer } from './game/GameServer';
import { hostHandler } from './hosts/serve';
import { takeOrders } from './orders';
import { StartError } from './StartError';

const SERVER_ID = 1;
/**
 * Accounts that may use the test console, separated by commas in the environment variable. If the variable isn't set,
 * all accounts may use the console.
 */
const masters = process.env.GM_ACCOUNTS?.split(',');

type Handler = (request: IncomingMessage, response: ServerResponse) => boolean | Promise<boolean>;

/**
 * Starts the sandbox. `pages` answers all requests that no other handler answers. If `file` is given, players are saved
 * there, and their accounts beside it.
 */
export async function startSandbox(
  port: number,
  pages: (request: IncomingMessage, response: ServerResponse) => void,
  file?: string,
): Promise<{ server: Server; game: GameServer }> {
  const handlers: Handler[] = [resourceHandler, hostHandler, backendHandler];
  const server = createServer(async (request, response) => {
    try {
      for (const handle of handlers) if (await handle(request, response)) return;
      pages(request, response);
    } catch (error) {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  });
  // Listens before it opens the saved data, because a server that can't start must not change them.
  await listen(server, port);
  if (file) openAccounts(join(dirname(file), 'accounts.json'));
  const isGm = (openId: string) => masters?.includes(openId) ?? true;
  const game = new GameServer({ file, isChecked, isGm, takesTurns: !!file });
  game.attach(server);
  roles.of = (openId) => {
    const player = game.world.byOpenId(openId);
    return player ? [{ serverId: SERVER_ID, level: player.level }] : [];
  };
  city.now = () => game.now();
  roles.byId = (playerId) => listed(game, playerId);
  cashier.pay = (order, amount) => game.atOnce(() => pay(game, order, amount));
  cashier.orderOf = (payment) => game.atOnce(() => orderOf(game, payment));
  takeOrders(game);
  return { server, game };
}

function listen(server: Server, port: number) {
  return new Promise<void>((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      const advice = `Port ${port} is in use. To use another one: PORT=${port + 10} npm start`;
      reject(error.code === 'EADDRINUSE' ? new StartError(advice) : error);
    });
    server.listen(port, resolve);
  });
}
