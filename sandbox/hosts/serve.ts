/**
 * Serves scripts that imitate the websites and apps in which the game runs. Also serves a page that runs the game as a
 * mini-game inside an imitated app.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { stampOf } from '../assets/stamps';

const scripts = ['web', 'quick', 'shell', 'phone', 'noPage'];
const adapters = ['SdkForWx', 'SdkForKs'];

const inProject = (path: string) => fileURLToPath(new URL(`../../${path}`, import.meta.url));

/**
 * Page on which the mini-game runs. Its address chooses the host app: `?adapter=SdkForKs` stands for an app with short
 * videos.
 */
const page = (adapter: string) => `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="UTF-8" />
    <title>小游戏</title>
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no" />
    <link rel="icon" href="data:," />
    <style>
      html, body { margin: 0; height: 100%; overflow: hidden; background: #000; touch-action: none; }
      canvas { position: fixed; inset: 0; display: block; }
      #capsule { position: fixed; z-index: 2; top: 12px; right: 8px; width: 84px; height: 30px; border-radius: 15px; background: #0005; color: #fff; font: 15px/30px sans-serif; text-align: center; }
      #keyboard { position: fixed; z-index: 3; left: 0; bottom: 0; width: 100%; box-sizing: border-box; padding: 12px 16px; border: 0; font: 18px sans-serif; }
      #loading { position: fixed; inset: 0; display: grid; place-items: center; color: #fff9; font: 18px sans-serif; }
    </style>
  </head>
  <body>
    <div id="capsule">••• ｜ ◎</div>
    <div id="loading">小游戏加载中…</div>
    <script src="/api/host/phone.js" data-game="/minigame/${adapter}"></script>
  </body>
</html>
`;

/**
 * Answers requests for the mini-game's page and scripts, and for scripts that imitate the apps and websites around the
 * game. Returns false for all other requests.
 */
export async function hostHandler(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
  const [, script] = /^\/api\/host\/(\w+)\.js$/.exec(pathname) ?? [];
  const [, game, part] = /^\/minigame\/(\w+)\/(\w+)\.js$/.exec(pathname) ?? [];
  const send = (type: string, body: string) => {
    response.writeHead(200, { 'Content-Type': `${type}; charset=utf-8`, 'Cache-Control': 'no-cache' }).end(body);
    return true;
  };
  if (scripts.includes(script)) return send('text/javascript', await hostScript(script));
  if (adapters.includes(game)) return send('text/javascript', packageOf(await miniGame(game), part));
  if (pathname !== '/minigame.html') return false;
  const adapter = searchParams.get('adapter') ?? '';
  return send('text/html', page(adapters.includes(adapter) ? adapter : adapters[0]));
}

/** Scripts by name. They are built at the first request, and again if their sources have changed. */
const built = new Map<string, { stamp: string; code: Promise<any> }>();

function once<T>(name: string, folder: string, build: () => Promise<T>): Promise<T> {
  const stamp = stampOf([inProject(folder)]);
  const known = built.get(name);
  if (known?.stamp === stamp) return known.code;
  const code = build();
  built.set(name, { stamp, code });
  code.catch(() => built.delete(name));
  return code;
}

function hostScript(name: string) {
  return once(name, 'sandbox/hosts', async () => {
    const { build } = await import('vite');
    const input = inProject(`sandbox/hosts/${name}.ts`);
    const output = { format: 'iife', entryFileNames: `${name}.js` } as const;
    const result = await build({
      configFile: false,
      logLevel: 'warn',
      build: { write: false, rolldownOptions: { input, output } },
    });
    return codeOf(result);
  });
}

type Scripts = readonly { fileName: string; code?: string; source?: unknown }[];

/** Builds the mini-game's scripts for one host app, and adds the interface for tests. */
function miniGame(adapter: string) {
  return once(adapter, 'src', async () => {
    const [{ build }, { door }] = await Promise.all([import('vite'), import('../../vite.config')]);
    const define = {
      'import.meta.env.VITE_MINIGAME_TARGET': '"local"',
      'import.meta.env.VITE_MINIGAME_ADAPTER': JSON.stringify(adapter),
    };
    return filesOf(
      await build({ mode: 'minigame', logLevel: 'error', define, plugins: [door], build: { write: false } }),
    );
  });
}

/**
 * Returns the scripts of one mini-game package as a single file. The package "first" contains the scripts outside all
 * folders. Each other package contains the folder with its name.
 */
function packageOf(files: Scripts, name: string) {
  const folders = new Set(files.map(({ fileName }) => fileName.split('/')[0]));
  const isIn = (fileName: string) =>
    fileName.endsWith('.js') && (name === 'first' ? !fileName.includes('/') : fileName.startsWith(`${name}/`));
  if (name !== 'first' && !folders.has(name)) return '';
  return files
    .filter(({ fileName }) => isIn(fileName))
    .map(({ fileName, code, source }) => `define('${fileName}', (require, module, exports) => {${code ?? source}\n});`)
    .join('\n');
}

const filesOf = (result: unknown) => ([result].flat() as { output: Scripts }[])[0].output;
const codeOf = (result: unknown) => filesOf(result)[0].code ?? '';
