/**
 * Runs a measurement on the client's code in Node.js. Vite has to load the code, because it uses `import.meta.glob`.
 */
import { createServer } from 'vite';

// Ignores refused requests. Their promises reject with the server's error code, and the client has already shown a
// message.
process.on('unhandledRejection', (reason) => {
  if (typeof reason !== 'number') throw reason;
});

export async function measured<Module extends object, Result>(
  file: string,
  measure: (module: Module) => Promise<Result>,
) {
  const vite = await createServer({
    configFile: false,
    logLevel: 'error',
    appType: 'custom',
    server: { middlewareMode: true, ws: false },
  });
  try {
    return await measure((await vite.ssrLoadModule(file)) as Module);
  } finally {
    await vite.close();
  }
}
