/**
 * Loads the list of files with their versions, and the list of atlases. The client needs both to load any other file.
 */
import { Minute } from '../core/defs/Constants';
import { clock, loader } from '../engine';
import { settings } from '../runtime/boot/settings';

/** Loads a JSON file without keeping it in the loader's cache. */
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

/**
 * Lets the loader request the lists of files and atlases again if a file is missing, at most once a minute. A new
 * version of the game may have removed files while the player is in the game.
 */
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
