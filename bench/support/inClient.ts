/** Measures inside the client: its classes are found by patterns, which only its bundler reads. */
import { createServer } from 'vite';

// A refused request rejects with the server's code. The player has been told: nobody has to catch it.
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
