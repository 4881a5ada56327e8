/**
 * Imitates the phone on which a host app runs the mini-game: its screen, keyboard, sounds and storage. The game itself
 * runs in a worker without a web page (`noPage.ts`).
 */
import { getSystemInfo, sdks } from './miniGame';
import type { FromPhone, ToPhone } from './phoneCalls';

const script = document.currentScript as HTMLScriptElement;
const worker = new Worker('/api/host/noPage.js');
const tell = (message: FromPhone, moved: Transferable[] = []) => worker.postMessage(message, moved);
const size = () => ({ windowWidth: innerWidth, windowHeight: innerHeight, pixelRatio: devicePixelRatio });

function openScreen() {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const screen = canvas.transferControlToOffscreen();
  const stored = Object.fromEntries(Object.entries(localStorage));
  const system = getSystemInfo();
  tell({ kind: 'start', screen, size: size(), system, stored, scripts: script.dataset.game ?? '' }, [screen]);
  const touch = (type: 'start' | 'move' | 'end' | 'cancel') => (event: PointerEvent) => {
    const { pointerId: identifier, clientX, clientY } = event;
    tell({ kind: 'touch', type, finger: { identifier, clientX, clientY } });
  };
  canvas.addEventListener('pointerdown', touch('start'));
  addEventListener('pointermove', touch('move'));
  addEventListener('pointerup', touch('end'));
  addEventListener('pointercancel', touch('cancel'));
  addEventListener('resize', () => tell({ kind: 'resize', size: size() }));
  document.addEventListener('visibilitychange', () => {
    tell({ kind: document.hidden ? 'hide' : 'show' });
    if (document.hidden) takeSounds();
    else setTimeout(allowSounds, 300);
  });
}

/**
 * Text field above the phone's keyboard. It sends each change to the game, except while the player is composing a word,
 * for example in Chinese. When the keyboard closes, it sends the final text.
 */
const line = Object.assign(document.createElement('input'), { id: 'keyboard', hidden: true });
line.addEventListener('input', (event) => {
  if (!(event as InputEvent).isComposing) tell({ kind: 'typed', event: 'input', value: line.value });
});
line.addEventListener('keydown', ({ key }) => {
  if (key === 'Enter') tell({ kind: 'typed', event: 'confirm', value: line.value });
});
line.addEventListener('blur', closeKeyboard);

function closeKeyboard() {
  if (line.hidden) return;
  const { value } = line;
  line.hidden = true;
  setTimeout(() => tell({ kind: 'typed', event: 'complete', value }), 200);
}

const players = new Map<number, HTMLAudioElement>();
/** Addresses of all sounds that the game has played, for tests. */
const heard: string[] = [];

/**
 * True while another app uses the phone's speaker, for example during a call, and for a moment after the player has
 * returned to the game.
 */
let isCalled = false;

function takeSounds() {
  isCalled = true;
  for (const player of players.values()) player.pause();
}

function allowSounds() {
  isCalled = false;
  tell({ kind: 'audible' });
}

const answers = new Map<number, (value: unknown) => void>();
let asked = 0;

/** Calls a function of the test interface (`src/start/door.ts`) in the worker. */
const door = (operation: string, ...values: unknown[]) =>
  new Promise((resolve) => {
    answers.set(++asked, resolve);
    tell({ kind: 'door', id: asked, operation, values });
  });

const duties: { [K in ToPhone['kind']]: (call: Extract<ToPhone, { kind: K }>) => unknown } = {
  sdk({ sdk, operation, values }) {
    const own = values.map((value) =>
      typeof value === 'object' && value && 'answer' in value
        ? (...answered: unknown[]) =>
            tell({ kind: 'answer', id: value.answer as number, values: answered.map((one) => one ?? null) })
        : value,
    );
    sdks[sdk]?.[operation]?.(...own);
  },
  keyboard({ isOpen, text = '', longest = -1 }) {
    if (!isOpen) return closeKeyboard();
    Object.assign(line, { value: text, maxLength: longest, hidden: false });
    line.focus();
  },
  line({ text }) {
    line.value = text;
  },
  sound({ id, change }) {
    const player = players.get(id) ?? new Audio();
    players.set(id, player);
    const { play, src, ...looks } = change;
    if (src) player.src = src;
    Object.assign(player, looks);
    if (play === false) player.pause();
    if (play === true && !isCalled) {
      heard.push(player.src);
      player.onended = () => tell({ kind: 'ended', id });
      // Phones play no sound before the first tap, so this failure is ignored.
      player.play().catch(() => {});
    }
  },
  store({ key, text }) {
    if (text === null) localStorage.removeItem(key);
    else localStorage.setItem(key, text);
  },
  answer: ({ id, value }) => answers.get(id)?.(value),
  fault({ text }) {
    throw new Error(text);
  },
};

worker.onmessage = ({ data }: MessageEvent<ToPhone>) => duties[data.kind](data as never);
document.body.append(line);
openScreen();

Object.assign(globalThis, { door, heard });
