/** Brings in the vector fonts that texts are set in, each once. */
import { gameContext } from '../../core/util/gameContext';
import { fontFamilies, fontsChanged, loader, loadFont, timer } from '../../engine';
import { host } from '../../framework/host';
import { LoginLog } from '../log/loggers';

interface HostFont {
  code: number;
  family: string;
}

/** Some hosts never say that a font can't be had: after so many milliseconds texts go on without it. */
const PATIENCE = 10_000;

/** By address; those that failed may be asked for again. */
const loads = new Map<string, Promise<boolean>>();

/** Makes a font file usable under a name; false when it can't be had. */
export function loadTextFont(name: string, path: string): Promise<boolean> {
  const url = loader.formatUrl(path);
  const key = `${name} ${url}`;
  const known = loads.get(key);
  if (known) return known;
  LoginLog.debug(`字体全路径：${url}`);
  const load = (host.isMiniGame ? loadByHost(name, url) : loadFont(path, name)).then((isIn) => {
    if (isIn) LoginLog.debug(`已加载字体 ${name} -> ${fontFamilies.get(name)}`);
    else loads.delete(key);
    return isIn;
  });
  loads.set(key, load);
  return load;
}

/** Mini-game hosts load fonts themselves and name the family that they became. */
async function loadByHost(name: string, url: string): Promise<boolean> {
  const channel = gameContext.channel();
  if (!channel?.loadFont) return false;
  const font = await new Promise<HostFont | null>((resolve) => {
    timer.once(PATIENCE, channel, resolve, [null]);
    channel.loadFont?.(name, url, resolve);
  }).catch((error) => void LoginLog.error(`the host can't load the font ${name}`, error));
  LoginLog.debug(`加载${name}字体返回信息：${JSON.stringify(font)}`);
  if (!font || font.code <= 0) return false;
  fontFamilies.set(name, font.family);
  fontsChanged();
  return true;
}
