/** Downloads the client's scripts again after one has failed, because the browser's cache keeps incomplete scripts. */

/** Milliseconds after which unfinished downloads are cancelled. */
const PATIENCE = 60_000;

/** Downloads all scripts again after one has failed. Reload the page afterwards. Resolves even if a download fails. */
export async function renewScripts() {
  const line = new AbortController();
  setTimeout(() => line.abort(), PATIENCE);
  // Finds the scripts by their tags, because some browsers don't list failed scripts among the page's resources.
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
