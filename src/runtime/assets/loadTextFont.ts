/** Brings in the vector fonts that texts are set in, each once. */
import { gameContext } from '../../core/util/gameContext';
import { fontFamilies, fontsChanged, loader, loadFont, timer } from '../../engine';
import { host } from '../../framework/host';
import { LoginLog } from '../log/loggers';

interface HostFont {
  code: number;
  family: string;
}

/** Some hosts take minutes, or never say that a font can't be had: after so many milliseconds nobody waits any more. */
const PATIENCE = 10_000;

/** By address; those that failed may be asked for again. */
const loads = new Map<string, Promise<unknown>>();
let asked = 0;
/** How many files had been asked for when that of a name was: an earlier one that comes later has fewer letters. */
const shown = new Map<string, number>();

/** Makes a font file usable under a name; resolves when it is in, or texts go on without it. */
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

/** Mini-game hosts load fonts themselves and name the family that they became. */
async function loadByHost(name: string, url: string): Promise<boolean> {
  const channel = gameContext.channel();
  if (!channel?.loadFont) return false;
  const turn = ++asked;
  // Under one name two files would be one font, whose letters come from either.
  const own = url.replace(/\W+/g, '-');
  const font = await new Promise<HostFont | null>((resolve) => {
    channel.loadFont?.(own, url, resolve);
  }).catch((error) => void LoginLog.error(`the host can't load the font ${name}`, error));
  LoginLog.debug(`加载${name}字体返回信息：${JSON.stringify(font)}`);
  if (!font || font.code <= 0) return false;
  if ((shown.get(name) ?? 0) > turn) return true;
  shown.set(name, turn);
  fontFamilies.set(name, font.family);
  fontsChanged();
  return true;
}
