/** After a script that was cut on the way: some browsers keep it, and give it to the next page, too, unless it is fetched past what they keep. */

/** In milliseconds. */
const PATIENCE = 60_000;

/** Which one was cut nobody says. Passes the error on. */
export async function renewScripts(error: unknown): Promise<never> {
  if (error instanceof SyntaxError) {
    const line = new AbortController();
    setTimeout(() => line.abort(), PATIENCE);
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    await Promise.allSettled(scripts.map(({ name }) => renew(name, line.signal)));
  }
  throw error;
}

async function renew(address: string, signal: AbortSignal) {
  const script = await fetch(address, { cache: 'reload', signal });
  await script.arrayBuffer();
}
