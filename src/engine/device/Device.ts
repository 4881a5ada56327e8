/** All that the engine asks of what it runs on: a web page, or the host of a mini-game, which has none. */
import type { AutoDetectOptions, Renderer } from 'pixi.js';
import type { FetchFile } from '../assets/fetchFile';
import type { StageBoundary } from '../Pointer';
import type { SocketLink } from '../Socket';
import type { TextInput } from '../text/TextInput';

/** The device's keyboard, for as long as a field has the focus. */
export interface Keyboard {
  /** It shows letters itself just now, where the field would draw its text or hint. */
  readonly coversText: boolean;
  show(text: string): void;
  remove(): void;
}

/** One run of a sound. */
export interface SoundRun {
  volume: number;
  muted: boolean;
  stop(): void;
}

/** A sound that can be heard again and again. */
export interface PlayableSound {
  /** Pages are silent before the player's first tap. */
  readonly isOpen: boolean;
  play(options: { loop: boolean; volume: number; muted: boolean; complete: () => void }): SoundRun;
}

/** As much of a page's `Response` as the client reads. */
export type HttpAnswer = Pick<Response, 'ok' | 'status' | 'text' | 'arrayBuffer'>;

export interface Device {
  // ---- the screen
  openRenderer(options: Partial<AutoDetectOptions>): Promise<Renderer>;
  /** Has the renderer know all compressed formats; where this is missing, it does from the start. */
  readyForCompressed?(): void;
  /** Puts the renderer's canvas where the player sees it. */
  showCanvas(canvas: HTMLCanvasElement, parent?: HTMLElement): void;
  /** In points, and the pixels of each. */
  screen(): { width: number; height: number; pixelRatio: number };
  /** What notch, rounded corners and home bar take of the screen's upper and lower edge, in points. */
  signs(): { top: number; bottom: number };
  onResize(run: () => void): void;
  /** The screen was put away or came back, and may have lost what it showed. */
  onReturn(run: () => void): void;
  /** Runs for errors and rejections that nobody caught. */
  onFault(run: (error: unknown) => void): void;
  nextFrame(run: (now: number) => void): void;

  // ---- the player
  /** Tells the stage of every finger. */
  watchFingers(renderer: Renderer, boundary: StageBoundary): void;
  openKeyboard(input: TextInput): Keyboard | undefined;
  readonly hasSound: boolean;
  /** Null when it can't be had. */
  readSound(path: string): Promise<PlayableSound | null>;

  // ---- files, requests, texts
  fetchFile: FetchFile;
  request(url: string, init: RequestInit): Promise<HttpAnswer>;
  openSocket(address: string): SocketLink;
  /** Makes a font file known under a family's name; false where the device takes none. */
  addFont(family: string, file: ArrayBuffer): Promise<boolean>;
  /** Texts that outlast the client; each call may throw. */
  readonly store: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;
}
