/** Fetches the client's scripts past the browser's cache, which keeps a script that was cut off on the way. */

/** Milliseconds after which scripts that are still on their way are given up. */
const PATIENCE = 60_000;

/** Call this before the page is loaded again after a script has failed. Resolves even if a script can't be fetched. */
export async function renewScripts() {
  const line = new AbortController();
  setTimeout(() => line.abort(), PATIENCE);
  // Some browsers don't list failed scripts among the page's resources, but all have their tags.
  const tags = document.querySelectorAll<HTMLScriptElement | HTMLLinkElement>(
    'script[type=module], link[rel=modulepreload]',
  );
  const addresses = new Set(Array.from(tags, (tag) => ('src' in tag ? tag.src : tag.href)));
  await Promise.allSettled(Array.from(addresses, (address) => renew(address, line.signal)));
}

async function renew(address: string, signal: AbortSignal) {
  const script = await fetch(address, { cache: 'reload', signal });
  await script.arrayBuffer();
}
