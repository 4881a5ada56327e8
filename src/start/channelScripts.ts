/** Loads the platform's own scripts into the web page before the client starts. */
import { settings } from '../runtime/boot/settings';
import { SysLog } from '../runtime/log/loggers';

/** Milliseconds after which the client starts even if scripts are missing. */
const PATIENCE = 20_000;
/** Milliseconds between later attempts to load a missing script. */
const PAUSE = 5000;

const pause = (ms: number) => new Promise((over) => setTimeout(over, ms));

/**
 * Loads the platform's scripts, but doesn't wait for them too long. Late scripts still load in the background: if the
 * login fails without them, the player can try again.
 */
export function loadChannelScripts(address = globalThis.location?.href ?? '') {
  return Promise.race([loadScripts(address), pause(PATIENCE)]);
}

/**
 * Loads the scripts of the platform that the URL names. On the page `web.html`, a partner's script loads before them.
 */
async function loadScripts(address: string) {
  if (address.split('?')[0].endsWith('web.html')) await loadLibs(settings.partnerScript);
  const channel = settings.channelScripts.find(({ marker }) => address.includes(marker));
  if (!channel) return;
  const { sdk, adapter } = channel;
  if (sdk) SysLog.info(`加载渠道WebSDK---------->>${sdk}`);
  if (adapter) SysLog.info(`加载WebSDK---------->>${adapter}`);
  await loadLibs(sdk, adapter);
}

/**
 * Loads scripts one after another, because each needs the ones before it. If a script fails twice, the client starts
 * without the remaining ones, which then load in the background.
 */
async function loadLibs(...addresses: string[]) {
  const wanted = addresses.filter(Boolean);
  for (const [index, address] of wanted.entries()) {
    if ((await runScript(address)) || (await runScript(address))) continue;
    SysLog.error(`can't load ${address}`);
    void loadLate(wanted.slice(index));
    return;
  }
}

async function loadLate(addresses: readonly string[]) {
  for (const address of addresses) {
    do await pause(PAUSE);
    while (!(await runScript(address)));
  }
}

/** Runs a script in the web page. The random number in the URL prevents the browser from using an old copy. */
function runScript(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    const script = document.createElement('script');
    script.src = `${address}?${Math.random()}`;
    script.onload = () => resolve(true);
    script.onerror = () => {
      // Each attempt adds a new element, so the failed one is removed.
      script.remove();
      resolve(false);
    };
    document.head.append(script);
  });
}
