/** Which files there are, in their current versions, and which atlas holds what: without these no other file can be had. */
import { loader } from '../engine';
import { settings } from '../runtime/boot/settings';

/** What every start needs first: the layouts of the login, and the frames of all dialogs. */
export const FIRST_FILES = ['preui.json', 'ui/common/frame.png'];

/** What the page has asked for before any script ran; each is taken once, as a second try asks anew. */
const ahead = globalThis as { fileVersions?: Promise<any>; fileAtlases?: Promise<any> };

/** Read once, so nothing keeps them. */
const readJson = (path: string): Promise<any> => loader.read(path, { type: 'json', cache: false });

export async function readVersions(): Promise<object | null> {
  const asked = ahead.fileVersions;
  delete ahead.fileVersions;
  const versions = (await asked) ?? (await readJson(`${settings.files.version}?v=${Date.now()}`));
  if (versions) loader.versions = versions;
  return versions;
}

export async function readAtlases(): Promise<object | null> {
  const asked = ahead.fileAtlases;
  delete ahead.fileAtlases;
  const atlases = (await asked) ?? (await readJson(settings.files.atlases));
  if (atlases) loader.atlasConfig = atlases;
  return atlases;
}
