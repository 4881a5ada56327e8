/**
 * The phone on which a mini-game's host runs. The game itself runs in a worker without a page (`noPage.ts`); here are
 * its screen, keyboard, loudspeaker and storage.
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

/** Hosts have a line of their own above the keyboard. The word that is still open they tell only once that has closed. */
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
/** What was asked to be heard, for tests. */
const heard: string[] = [];

/** A call has the loudspeaker for itself, and a little longer than the screen. */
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

/** Asks the test door within the worker. */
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
      // Silent before the first tap, as phones are.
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
