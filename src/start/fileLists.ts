/** Which files there are, in their current versions, and which atlas holds what: without these no other file can be had. */
import { Minute } from '../core/defs/Constants';
import { clock, loader } from '../engine';
import { settings } from '../runtime/boot/settings';

/** Read once, so nothing keeps them. */
const readJson = (path: string) => loader.read(path, { type: 'json', cache: false });

export async function readVersions(): Promise<object | null> {
  const versions = await readJson(`${settings.files.version}?v=${Date.now()}`);
  if (versions) loader.versions = versions;
  return versions;
}

export async function readAtlases(): Promise<object | null> {
  const atlases = await readJson(settings.files.atlases);
  if (atlases) loader.atlasConfig = atlases;
  return atlases;
}

/** A new version of the game may take files away while she plays: then the lists are read again, once a minute at most. */
export function followVersions() {
  let next = 0;
  let renewal: Promise<boolean> | undefined;
  loader.renewVersions = () => {
    if (clock.now() < next) return renewal ?? Promise.resolve(false);
    next = clock.now() + Minute;
    renewal = readVersions().then((versions) => {
      renewal = undefined;
      if (versions) void readAtlases();
      else next = 0;
      return !!versions;
    });
    return renewal;
  };
}
