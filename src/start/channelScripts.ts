/** Brings the channel's own web scripts onto the page before the client starts. */
import { settings } from '../runtime/boot/settings';
import { SysLog } from '../runtime/log/loggers';

/** Loads the scripts that the page and its address ask for: those of one channel at most. */
export async function loadChannelScripts(address = globalThis.location?.href ?? '') {
  if (address.split('?')[0].endsWith('web.html')) await loadLib(settings.partnerScript);
  const channel = settings.channelScripts.find(({ marker }) => address.includes(marker));
  if (!channel) return;
  const { sdk, adapter } = channel;
  if (sdk) SysLog.info(`加载渠道WebSDK---------->>${sdk}`);
  await loadLib(sdk);
  if (adapter) SysLog.info(`加载WebSDK---------->>${adapter}`);
  await loadLib(adapter);
}

/** Runs one script on the page, never an old copy; a second try, then the client goes on without it. */
async function loadLib(address: string) {
  if (!address) return;
  for (let tries = 0; tries < 2; tries++) if (await runScript(`${address}?${Math.random()}`)) return;
  SysLog.error(`can't load ${address}`);
}

function runScript(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = () => resolve(true);
    script.onerror = () => resolve(false);
    document.head.append(script);
  });
}
