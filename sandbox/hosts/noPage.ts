/**
 * Imitates a host app, in which the mini-game runs without a web page. This worker removes the browser's functions,
 * adds those of the host app, and runs the game's scripts. `phone.ts` imitates the phone: its screen, keyboard and
 * sounds.
 */
import type { Finger, FromPhone, Size, ToPhone } from './phoneCalls';

/**
 * Callbacks that the game passes along with the options of a call. Both are optional, so each use
 * in this worker goes through `?.`.
 */
type Outcome = { success?: (result?: any) => void; fail?: (result: { errMsg: string }) => void };
type Start = Extract<FromPhone, { kind: 'start' }>;
type Listener = (event?: any) => void;

/**
 * These are taken from the global object while the module loads, because `takeThePageAway` later
 * hides the global names from the game's scripts. Code here that needs such a function after the
 * start has to use a constant captured like this.
 */
const {
  fetch,
  FontFace,
  OffscreenCanvas,
  WebSocket,
  createImageBitmap,
  importScripts,
  postMessage,
  location,
  fonts,
  WebGL2RenderingContext,
  WebGLRenderingContext,
  OffscreenCanvasRenderingContext2D,
} = self as any;
const worker = self as any;
const origin: string = location.origin;
const tell = (message: ToPhone) => postMessage.call(worker, message);
/**
 * Leaves an address with a scheme, such as "blob:…", unchanged. Any other path counts from the
 * server's root, so "/a/b.png" and "a/b.png" give the same address.
 */
const addressOf = (url: string) => (/^\w+:/.test(url) ? url : `${origin}/${url.replace(/^\//, '')}`);

// ---- removing globals that host apps lack

const language =
  `Object Function Array Number parseFloat parseInt Infinity NaN undefined Boolean String Symbol Date Promise RegExp
  Error AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError globalThis JSON Math Intl
  ArrayBuffer Atomics Uint8Array Int8Array Uint16Array Int16Array Uint32Array Int32Array Float32Array Float64Array
  Uint8ClampedArray BigUint64Array BigInt64Array DataView Map BigInt Set WeakMap WeakSet WeakRef Proxy Reflect
  FinalizationRegistry decodeURI decodeURIComponent encodeURI encodeURIComponent escape unescape isFinite isNaN console
  setTimeout clearTimeout setInterval clearInterval requestAnimationFrame cancelAnimationFrame WebAssembly`.split(
    /\s+/,
  );

/** Removes all globals that a host app doesn't have, and all ways to run code from a text. */
function takeThePageAway() {
  const { EventTarget } = worker;
  // Puts an undefined property on the worker itself, which covers an inherited one of the same
  // name. It is writable, so that scripts can still assign to the name.
  const own = (name: string) => Object.defineProperty(worker, name, { value: undefined, writable: true });
  const kept = new Set(['onmessage', 'onerror', 'onunhandledrejection', 'constructor', ...language]);
  // Goes up the prototype chain, because a worker inherits many of its functions. It stops before
  // `Object.prototype`, so that the basic methods of all objects remain.
  for (let owner = worker; owner && owner !== Object.prototype; owner = Object.getPrototypeOf(owner)) {
    for (const name of Object.getOwnPropertyNames(owner)) {
      if (kept.has(name)) continue;
      // Methods of `EventTarget` are hidden instead of deleted, because sockets need them.
      const isShared = owner === EventTarget.prototype;
      // `Reflect.deleteProperty` returns false for a property that can't be deleted, where
      // `delete` would throw in a module. Such a name is covered with undefined instead.
      if (isShared || !Reflect.deleteProperty(owner, name)) own(name);
    }
  }
  const noCode = () => {
    throw new Error('host apps do not run code from strings');
  };
  // With the shared prototype, `instanceof Function` stays true for ordinary functions. The
  // constructor is replaced too, because a script could otherwise reach the real one through any
  // function's `constructor`.
  noCode.prototype = Function.prototype;
  Function.prototype.constructor = noCode;
  Object.assign(globalThis, { Function: noCode });
}

// ---- pictures

/** Returns the canvas with the pixels of a `HostImage`. The browser can't draw the `HostImage` itself. */
const drawable = (thing: any) => thing?.pixels ?? thing;

function takeHostPictures() {
  // Wraps methods on the prototype, so every context gets them, whenever it is created. Each
  // argument passes through `drawable`, which returns numbers and ordinary canvases as they are.
  // The position of the picture among the arguments therefore doesn't matter.
  const takes = (type: any, names: string[]) => {
    for (const name of names) {
      const draw = type.prototype[name];
      type.prototype[name] = function (...values: unknown[]) {
        return draw.apply(this, values.map(drawable));
      };
    }
  };
  for (const type of [WebGL2RenderingContext, WebGLRenderingContext]) takes(type, ['texImage2D', 'texSubImage2D']);
  takes(OffscreenCanvasRenderingContext2D, ['drawImage', 'createPattern']);
}

/**
 * Setting `src` starts loading. Width and height stay 0 until the first picture is decoded, and
 * `onload` runs only after the pixels and the size are in place.
 */
class HostImage {
  onload: Listener | null = null;
  onerror: Listener | null = null;
  width = 0;
  height = 0;
  pixels: OffscreenCanvas | null = null;
  private path = '';

  get src() {
    return this.path;
  }

  set src(path: string) {
    this.path = path;
    // The promise of `load` includes the call of `onload`, so an exception from that listener also
    // ends in `onerror`.
    void this.load().catch((error) => this.onerror?.(error));
  }

  private async load() {
    // A file on the imitated phone takes precedence over one with the same path on the server.
    const bytes = device.get(this.path) ?? (await (await fetch(addressOf(this.path))).arrayBuffer());
    const picture: ImageBitmap = await createImageBitmap(new Blob_([bytes]));
    const { width, height } = picture;
    this.pixels = new OffscreenCanvas(width, height) as OffscreenCanvas;
    this.pixels.getContext('2d')?.drawImage(picture, 0, 0);
    Object.assign(this, { width, height });
    this.onload?.();
  }
}

/**
 * Captured before the global `Blob` disappears. The functions that use it run only after this
 * line.
 */
const Blob_ = self.Blob;

// ---- files

/** Files on the imitated phone, by path. They are lost when the game ends. */
const device = new Map<string, ArrayBuffer>();
const FOLDERS = 'device';
let temporary = 0;

const missing = (path: string) => ({ errMsg: `no such file ${path}` });
/**
 * Calls back before it returns. `result` is a function, so that it is evaluated only if the file
 * exists; `readFile` relies on this when it reads the bytes.
 */
const asked = (path: string, { success, fail }: Outcome, result?: () => object) =>
  device.has(path) ? success?.(result?.()) : fail?.(missing(path));

const decoder = new TextDecoder();
const files = {
  access: ({ path, ...outcome }: { path: string } & Outcome) => asked(path, outcome),
  // Folders have no entries of their own, so a path counts as present if a stored file's path
  // begins with it. "device/a" is found once "device/a/b.png" is stored.
  accessSync(path: string) {
    if (![...device.keys()].some((file) => file.startsWith(path))) throw new Error(missing(path).errMsg);
  },
  mkdirSync() {},
  readdir({ dirPath, success }: { dirPath: string } & Outcome) {
    // Includes files in deeper folders: for "device/a", the file "device/a/b/c.png" is listed as
    // "b/c.png". An unknown folder gives an empty list instead of a failure.
    const within = [...device.keys()].filter((path) => path.startsWith(`${dirPath}/`));
    success?.({ files: within.map((path) => path.slice(dirPath.length + 1)) });
  },
  readFile: ({ filePath, encoding, ...outcome }: { filePath: string; encoding?: string } & Outcome) =>
    asked(filePath, outcome, () => {
      const bytes = device.get(filePath) as ArrayBuffer;
      // Without an encoding the game gets a copy, so changes to it don't reach the stored file.
      // With any encoding the bytes are read as UTF-8, the default of `TextDecoder`.
      return { data: encoding ? decoder.decode(bytes) : bytes.slice(0) };
    }),
  copyFile({ srcPath, destPath, success, fail }: { srcPath: string; destPath: string } & Outcome) {
    const bytes = device.get(srcPath);
    if (!bytes) return fail?.(missing(srcPath));
    // Both paths now share one buffer. That works as long as nothing writes into a stored buffer
    // or hands it to the game without copying.
    device.set(destPath, bytes);
    success?.();
  },
  unlink({ filePath, ...outcome }: { filePath: string } & Outcome) {
    // Has to come before the deletion, because `asked` checks whether the file exists and would
    // otherwise report it as missing.
    asked(filePath, outcome);
    device.delete(filePath);
  },
  rmdir({ dirPath, success }: { dirPath: string } & Outcome) {
    for (const path of device.keys()) if (path.startsWith(`${dirPath}/`)) device.delete(path);
    success?.();
  },
};

/**
 * An HTTP error such as 404 still counts as success: its body is stored, and the game has to look
 * at `statusCode`. Without a `filePath`, the first download is stored as "temporary/1".
 */
async function downloadFile({ url, filePath, success, fail }: { url: string; filePath?: string } & Outcome) {
  try {
    const response = await fetch(addressOf(url));
    const tempFilePath = filePath ?? `temporary/${++temporary}`;
    device.set(tempFilePath, await response.arrayBuffer());
    success?.({ statusCode: response.status, tempFilePath });
  } catch (error) {
    fail?.({ errMsg: String(error) });
  }
}

// ---- requests and connections

const Abort = AbortController;

function request({ url, method, header, data, success, fail }: Record<string, any> & Outcome) {
  const line = new Abort();
  // `fetch` rejects a GET request that has a body, so `data` is left out there. Aborting through
  // `signal` makes a running request reject, which the game sees as `fail`.
  const init = { method, headers: header, body: method === 'GET' ? undefined : data, signal: line.signal };
  fetch(addressOf(url), init)
    .then(async (response: Response) => success?.({ statusCode: response.status, data: await response.arrayBuffer() }))
    .catch((error: unknown) => fail?.({ errMsg: String(error) }));
  return { abort: () => line.abort() };
}

function connectSocket({ url }: { url: string }) {
  const socket = new WebSocket(url);
  socket.binaryType = 'arraybuffer';
  const on = (event: string) => (listener: Listener) => socket.addEventListener(event, listener);
  sockets.add(socket);
  return {
    onOpen: on('open'),
    onMessage: on('message'),
    onError: on('error'),
    onClose: on('close'),
    send: ({ data }: { data: ArrayBuffer }) => socket.send(data),
    close: () => socket.close(),
  };
}

const sockets = new Set<any>();

// ---- messages from and to the phone

const listeners = new Map<string, Set<Listener>>();
/**
 * Returns the function with which the game registers a listener for one event. Listeners are kept
 * in a set, so the same function registered twice is called once.
 */
const listen = (event: string) => (listener: Listener) => {
  listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
};
const raise = (event: string, value?: unknown) => {
  for (const listener of listeners.get(event) ?? []) listener(value);
};

/**
 * Callbacks by the number sent in their place. Entries stay after an answer, because an SDK
 * function may call its callback more than once.
 */
const answers = new Map<number, Listener>();
let questions = 0;

/**
 * Makes an SDK object for the game. Its functions run on the page (`phone.ts`), except those in `own`. Callbacks are
 * sent as numbers, because a worker can't send functions.
 */
const sdk = (name: string, own: object) =>
  new Proxy(own as Record<string, unknown>, {
    // Every name gives a function, even one that the page doesn't know; the page ignores such a
    // call. A call sent to the page returns undefined, so results arrive only through callbacks.
    get: (_, operation: string) =>
      own[operation as never] ??
      ((...given: unknown[]) => {
        // If the game's first callback is the only argument of `login`, the page receives `[{
        // answer: 1 }]`. Its reply with `id` 1 then runs that callback. Only direct arguments are
        // replaced: a function inside an object would make `postMessage` throw.
        const values = given.map((value) => {
          if (typeof value !== 'function') return value;
          answers.set(++questions, value as Listener);
          return { answer: questions };
        });
        tell({ kind: 'sdk', sdk: name, operation, values });
      }),
  });

/**
 * Runs in the worker because text on an `OffscreenCanvas` here uses the worker's own set of fonts,
 * not the page's.
 */
async function loadFont(name: string, url: string, answer: Listener) {
  try {
    fonts.add(await new FontFace(name, `url("${addressOf(url)}")`).load());
    answer({ code: 1, family: name });
  } catch {
    answer({ code: 0, family: '' });
  }
}

let players = 0;

function createInnerAudioContext() {
  const id = ++players;
  // Sends just the changed field, for example `{ volume: 0.5 }`. The page keeps an audio element
  // for each `id`, which holds the other settings.
  const change = (name: string) => (value: unknown) => tell({ kind: 'sound', id, change: { [name]: value } });
  const player = {
    play: () => change('play')(true),
    pause: () => change('play')(false),
    stop: () => tell({ kind: 'sound', id, change: { play: false, currentTime: 0 } }),
    destroy: () => change('play')(false),
    onEnded: listen(`ended ${id}`),
    onError() {},
  };
  // These properties have only setters, so each assignment becomes a message and reading gives
  // undefined. A sound stored on the device needs a blob address, because the page can't see this
  // worker's files.
  return Object.defineProperties(player, {
    src: { set: (path: string) => change('src')(device.has(path) ? urlOf(path) : addressOf(path)) },
    loop: { set: change('loop') },
    volume: { set: change('volume') },
  });
}

const { createObjectURL } = URL;
const urlOf = (path: string) => createObjectURL(new Blob_([device.get(path) as ArrayBuffer]));

let size: Size;
/**
 * Copy of the page's `localStorage`, which a worker can't read. It lets `getStorageSync` answer
 * immediately.
 */
let stored: Record<string, string>;

const hostObject = (screen: OffscreenCanvas) => {
  let isTaken = false;
  return {
    env: { USER_DATA_PATH: FOLDERS },
    getWindowInfo: () => size,
    createCanvas() {
      // Only the first canvas is the visible screen. Later ones are separate and start at 1 × 1
      // pixels, so the game has to set their size.
      if (isTaken) return new OffscreenCanvas(1, 1);
      isTaken = true;
      return screen;
    },
    createImage: () => new HostImage(),
    onWindowResize: listen('resize'),
    onShow: listen('show'),
    onHide: listen('hide'),
    onAudioInterruptionEnd: listen('audible'),
    onTouchStart: listen('start'),
    onTouchMove: listen('move'),
    onTouchEnd: listen('end'),
    onTouchCancel: listen('cancel'),
    showKeyboard: ({ defaultValue, maxLength }: { defaultValue: string; maxLength: number }) =>
      tell({ kind: 'keyboard', isOpen: true, text: defaultValue, longest: maxLength }),
    updateKeyboard: ({ value }: { value: string }) => tell({ kind: 'line', text: value }),
    hideKeyboard: () => tell({ kind: 'keyboard', isOpen: false }),
    onKeyboardInput: listen('input'),
    onKeyboardConfirm: listen('confirm'),
    onKeyboardComplete: listen('complete'),
    request,
    downloadFile,
    connectSocket,
    getFileSystemManager: () => files,
    getStorageSync: (key: string) => stored[key] ?? '',
    setStorageSync(key: string, text: string) {
      // The copy changes first, so the game can read the new text right away. The message then
      // makes the page save it for the next start.
      stored[key] = text;
      tell({ kind: 'store', key, text });
    },
    removeStorageSync(key: string) {
      delete stored[key];
      tell({ kind: 'store', key, text: null });
    },
    createInnerAudioContext,
    async loadSubpackage({ name, success }: { name: string } & Outcome) {
      // `importScripts` returns only when the file has been run, so the package's scripts are
      // defined before its `game.js` is required. `success` is therefore called before this
      // function returns.
      run(`${scripts}/${name}.js`);
      require_(`${name}/game.js`);
      success?.();
    },
    setKeepScreenOn() {},
    onMemoryWarning() {},
  };
};

// ---- loading scripts, and starting the game

type Script = (require: (path: string) => unknown, module: { exports: object }, exports: object) => void;
const defined = new Map<string, Script>();
const modules = new Map<string, { exports: object }>();
let scripts = '';

/**
 * Loads a file with several scripts of the game. Loading only passes each script to `define`. A script runs when it is
 * first required.
 */
const run = (address: string) => importScripts.call(worker, address);

function require_(path: string): unknown {
  let module = modules.get(path);
  if (!module) {
    module = { exports: {} };
    // Registered before the script runs, so that scripts which require each other get the exports
    // filled so far instead of recursing endlessly.
    modules.set(path, module);
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    defined.get(path)?.((other) => require_(joined(folder, other)), module, module.exports);
  }
  return module.exports;
}

/** Resolves a relative path: "features/" and "../client.js" give "client.js". */
function joined(folder: string, path: string): string {
  if (path.startsWith('./')) return joined(folder, path.slice(2));
  // Each "../" takes the last folder away: "a/b/" becomes "a/". An empty folder stays empty.
  if (path.startsWith('../')) return joined(folder.replace(/[^/]+\/$/, ''), path.slice(3));
  return folder + path;
}

function start({ screen, size: first, system, stored: kept, scripts: address }: Start) {
  size = first;
  stored = kept;
  scripts = `${origin}${address}`;
  takeHostPictures();
  // Has to run before the game's scripts are loaded, and before `define`, `wx` and the SDK objects
  // are added, because it would remove those as well.
  takeThePageAway();
  const shared = { getSystemInfo: () => system, loadFont };
  const define = (path: string, script: Script) => defined.set(path, script);
  Object.assign(globalThis, {
    define,
    wx: hostObject(screen),
    WxSDK: sdk('WxSDK', shared),
    KsSDK: sdk('KsSDK', shared),
  });
  run(`${scripts}/first.js`);
  require_('game.js');
}

const touch = ({ type, finger }: { type: string; finger: Finger }) => raise(type, { changedTouches: [finger] });

/** Closes all connections to the server, as if the network had failed. Tests can call this as the operation `cut`. */
const cutLines = () => {
  // Closed sockets stay in the set, which does no harm because closing them again has no effect.
  for (const socket of sockets) socket.close();
};

async function askDoor({ id, operation, values }: Extract<FromPhone, { kind: 'door' }>) {
  const { client } = globalThis as any;
  // `client` is looked up at each call, because it exists only once the game has set it. Without
  // it, or without the operation, the answer is null.
  const value = operation === 'cut' ? cutLines() : client?.[operation]?.(...values);
  tell({ kind: 'answer', id, value: (await value) ?? null });
}

// The last branch covers "hide", "show" and "audible", whose kinds are also the names under which
// the game's listeners are registered.
self.onmessage = ({ data }: MessageEvent<FromPhone>) => {
  if (data.kind === 'start') start(data);
  else if (data.kind === 'touch') touch(data);
  else if (data.kind === 'resize') {
    // Stored before the listeners run, so that `getWindowInfo` already gives them the new size.
    size = data.size;
    raise('resize', data.size);
  } else if (data.kind === 'typed') raise(data.event, { value: data.value });
  else if (data.kind === 'answer') answers.get(data.id)?.(...(data.values as [unknown]));
  else if (data.kind === 'ended') raise(`ended ${data.id}`);
  else if (data.kind === 'door') void askDoor(data);
  else raise(data.kind);
};

// Sends the failure to the page, which throws it as an error there.
self.onunhandledrejection = ({ reason }: PromiseRejectionEvent) => {
  // A rejection with a number is an error reply from the server, not a fault of the client.
  if (typeof reason !== 'number' && reason) tell({ kind: 'fault', text: String(reason?.stack ?? reason) });
};
