/** Loads vector fonts, each file only once. */
import { gameContext } from '../../core/util/gameContext';
import { fontFamilies, fontsChanged, loader, loadFont, timer } from '../../engine';
import { host } from '../../framework/host';
import { LoginLog } from '../log/loggers';

interface HostFont {
  code: number;
  family: string;
}

/** Milliseconds to wait for a font. Some host apps need minutes, or never report that a font can't be loaded. */
const PATIENCE = 10_000;

/**
 * Fonts that are loading or have loaded, by name and address. Failed ones are removed, so that they can be tried again.
 */
const loads = new Map<string, Promise<unknown>>();
/** How many fonts have been requested from the host app. */
let asked = 0;
/**
 * For each font name, the number of the request whose font is in use. Small fonts are requested first, and are ignored
 * if they arrive after the full fonts.
 */
const shown = new Map<string, number>();

/**
 * Loads a font file for texts that use the font `name`. Also resolves if the font can't be loaded or takes too long.
 */
export function loadTextFont(name: string, path: string): Promise<unknown> {
  const url = loader.formatUrl(path);
  const key = `${name} ${url}`;
  const known = loads.get(key);
  if (known) return known;
  LoginLog.debug(`字体全路径：${url}`);
  const arrival = (host.isMiniGame ? loadByHost(name, url) : loadFont(path, name)).then((isIn) => {
    if (isIn) LoginLog.debug(`已加载字体 ${name} -> ${fontFamilies.get(name)}`);
    else loads.delete(key);
  });
  const load = host.isMiniGame ? Promise.race([arrival, patience()]) : arrival;
  loads.set(key, load);
  return load;
}

const patience = () => new Promise((resolve) => timer.once(PATIENCE, {}, resolve));

/** Asks the host app of a mini-game to load a font. The host app replies with the name of the font family. */
async function loadByHost(name: string, url: string): Promise<boolean> {
  const channel = gameContext.channel();
  if (!channel?.loadFont) return false;
  const turn = ++asked;
  // Each file gets a name of its own. Otherwise, the host app would mix the letters of two files.
  const own = url.replace(/\W+/g, '-');
  const font = await new Promise<HostFont | null>((resolve) => {
    channel.loadFont?.(own, url, resolve);
  }).catch((error) => void LoginLog.error(`the host app can't load the font ${name}`, error));
  LoginLog.debug(`加载${name}字体返回信息：${JSON.stringify(font)}`);
  if (!font || font.code <= 0) return false;
  if ((shown.get(name) ?? 0) > turn) return true;
  shown.set(name, turn);
  fontFamilies.set(name, font.family);
  fontsChanged();
  return true;
}
