/** Reads all layouts, and joins them into the two files that the client loads. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { SceneNode } from './wanted';

/** Layouts that may be needed before "ui.json" has loaded: the login, and dialogs that can interrupt it. */
const early = new Set([
  'CommonPrivacyOkDialog',
  'CommonAlertDialog',
  'CommonAlertTopDialog',
  'CommonTimerAlertDialog',
  'CommonHelpDialog',
  'CommonHelpItem',
  'ScrollHint',
  'SocketReconnectDialog',
]);
const earlyFolders = /^ui\/(login|notice|server|preLoad|tips?)\/|(Tip|Tips|Loading\w*)$/i;

/** Layouts by path. */
export type Scenes = Record<string, SceneNode>;

export function readScenes(folder: string): Scenes {
  const scenes: Scenes = {};
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
    if (!file.endsWith('.json')) continue;
    try {
      scenes[file.replaceAll('\\', '/').slice(0, -'.json'.length)] = JSON.parse(
        readFileSync(join(folder, file), 'utf8'),
      );
    } catch (error) {
      throw new Error(`can't read the layout scenes/${file}: ${(error as Error).message}`);
    }
  }
  return scenes;
}

/** Returns "preui.json" with the layouts for the login, and "ui.json" with all layouts. */
export const sceneFiles = (scenes: Scenes) =>
  new Map([
    ['preui.json', Buffer.from(JSON.stringify(firstScenes(scenes)))],
    ['ui.json', Buffer.from(JSON.stringify(scenes))],
  ]);

/** Returns the layouts that may be needed before "ui.json" has loaded, and all layouts that are embedded in them. */
export function firstScenes(scenes: Scenes): Scenes {
  const before: Scenes = {};
  const take = (path: string) => {
    if (before[path] || !scenes[path]) return;
    before[path] = scenes[path];
    embeddedIn(scenes[path]).forEach(take);
  };
  for (const path in scenes) if (early.has(path.replace(/^.*\//, '')) || earlyFolders.test(path)) take(path);
  return before;
}

function embeddedIn({ type, props, child = [] }: SceneNode): string[] {
  const own = type === 'Part' ? [String(props?.scene)] : [];
  return [...own, ...child.flatMap(embeddedIn)];
}
