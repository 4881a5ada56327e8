/** Everything the client talks to, on one port: resources, the operator's back end and the game server. */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { resourceHandler } from './assets/serve';
import { backendHandler } from './backend/backend';
import { GameServer } from './game/GameServer';

type Handler = (request: IncomingMessage, response: ServerResponse) => boolean | Promise<boolean>;

/** Starts the sandbox; what none of its parts answers goes to `pages`. */
export async function startSandbox(
  port: number,
  pages: (request: IncomingMessage, response: ServerResponse) => void,
): Promise<Server> {
  const handlers: Handler[] = [resourceHandler, backendHandler];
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
  new GameServer().attach(server);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  return server;
}
