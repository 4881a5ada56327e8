/** Functions that the engine needs from its environment: a web page, or the host app of a mini-game. */
import type { AutoDetectOptions, Renderer } from 'pixi.js';
import type { FetchFile } from '../assets/fetchFile';
import type { StageBoundary } from '../Pointer';
import type { SocketLink } from '../Socket';
import type { TextInput } from '../text/TextInput';

/** Keyboard of the device. It is open while a text field has the focus. */
export interface Keyboard {
  /** True while an input field of the web page shows the text. The field on the stage then hides its own text. */
  readonly coversText: boolean;
  show(text: string): void;
  remove(): void;
}

/** A sound that is playing. */
export interface SoundRun {
  volume: number;
  muted: boolean;
  stop(): void;
}

/** A loaded sound, which can be played several times. */
export interface PlayableSound {
  /** True if sounds can be played. Browsers allow that only after the player's first tap. */
  readonly isOpen: boolean;
  play(options: { loop: boolean; volume: number; muted: boolean; complete: () => void }): SoundRun;
}

/** The part of a browser's `Response` that the client uses. */
export type HttpAnswer = Pick<Response, 'ok' | 'status' | 'text' | 'arrayBuffer'>;

export interface Device {
  // ---- renderer, screen and lifecycle events
  openRenderer(options: Partial<AutoDetectOptions>): Promise<Renderer>;
  /** Adds support for compressed textures to the renderer. Undefined if the renderer already supports them. */
  readyForCompressed?(): void;
  /** Adds the renderer's canvas to the web page. */
  showCanvas(canvas: HTMLCanvasElement, parent?: HTMLElement): void;
  /** Size of the screen in CSS pixels, and the number of physical pixels per CSS pixel. */
  screen(): { width: number; height: number; pixelRatio: number };
  /**
   * Height of the areas at the top and bottom of the screen that are covered by a notch, rounded corners or the home
   * bar, in CSS pixels.
   */
  signs(): { top: number; bottom: number };
  onResize(run: () => void): void;
  /**
   * Runs when the player returns to the game, and on web pages also when they leave it. The canvas may have lost its
   * picture by then.
   */
  onReturn(run: () => void): void;
  /** Runs for each uncaught error or promise rejection. */
  onFault(run: (error: unknown) => void): void;
  nextFrame(run: (now: number) => void): void;
  /**
   * Runs the function once when the device has nothing else to do, or after `longest` milliseconds if that is given.
   * Undefined if the device can't tell when it is idle.
   */
  whenIdle?(run: () => void, longest?: number): void;

  // ---- touches, keyboard, sound
  /** Sends all touches to the stage. */
  watchFingers(renderer: Renderer, boundary: StageBoundary): void;
  openKeyboard(input: TextInput): Keyboard | undefined;
  readonly hasSound: boolean;
  /** Returns null if the sound can't be loaded. */
  readSound(path: string): Promise<PlayableSound | null>;

  // ---- files, requests and saved texts
  fetchFile: FetchFile;
  request(url: string, init: RequestInit): Promise<HttpAnswer>;
  openSocket(address: string): SocketLink;
  /** Adds a font file under the given family name. Returns false if the device doesn't support that. */
  addFont(family: string, file: ArrayBuffer): Promise<boolean>;
  /** Storage for texts that remain on the device after the client closes. Each call may throw an error. */
  readonly store: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;
}
