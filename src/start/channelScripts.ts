/** Brings the channel's own web scripts onto the page before the client starts. */
import { settings } from '../runtime/boot/settings';
import { SysLog } from '../runtime/log/loggers';

/** In milliseconds. */
const PATIENCE = 20_000;
const PAUSE = 5000;

const pause = (ms: number) => new Promise((over) => setTimeout(over, ms));

/** The client doesn't wait for ever: whoever taps to try again finds what has come meanwhile. */
export function loadChannelScripts(address = globalThis.location?.href ?? '') {
  return Promise.race([loadScripts(address), pause(PATIENCE)]);
}

/** Those that the page and its address ask for: of one channel at most. */
async function loadScripts(address: string) {
  if (address.split('?')[0].endsWith('web.html')) await loadLibs(settings.partnerScript);
  const channel = settings.channelScripts.find(({ marker }) => address.includes(marker));
  if (!channel) return;
  const { sdk, adapter } = channel;
  if (sdk) SysLog.info(`加载渠道WebSDK---------->>${sdk}`);
  if (adapter) SysLog.info(`加载WebSDK---------->>${adapter}`);
  await loadLibs(sdk, adapter);
}

/** Each needs the one before it. After a second try the client goes on without them. */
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

/** Runs one script on the page, never an old copy. */
function runScript(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    const script = document.createElement('script');
    script.src = `${address}?${Math.random()}`;
    script.onload = () => resolve(true);
    script.onerror = () => {
      // It may be asked for many times.
      script.remove();
      resolve(false);
    };
    document.head.append(script);
  });
}
