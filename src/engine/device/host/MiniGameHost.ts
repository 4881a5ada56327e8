/**
 * Types for the functions that a host app offers when the client runs inside it as a mini-game. Only functions that the
 * client uses are listed, and old host apps lack some of them.
 */
export interface Outcome<T = unknown> {
  success?: (result: T) => unknown;
  fail?: (result: { errMsg?: string }) => unknown;
}

export interface HostFiles {
  access(options: { path: string } & Outcome): void;
  accessSync(path: string): void;
  mkdirSync(path: string, recursive: boolean): void;
  /** Returns a text if an encoding is given, otherwise bytes. */
  readFile(options: { filePath: string; encoding?: 'utf8' } & Outcome<{ data: any }>): void;
  copyFile(options: { srcPath: string; destPath: string } & Outcome): void;
  readdir(options: { dirPath: string } & Outcome<{ files: string[] }>): void;
  unlink(options: { filePath: string } & Outcome): void;
  rmdir(options: { dirPath: string; recursive: boolean } & Outcome): void;
}

export interface HostFinger {
  identifier: number;
  clientX: number;
  clientY: number;
}

export type FingersMoved = (event: {
  /** All fingers that are on the screen now. */
  touches?: readonly HostFinger[];
  changedTouches: readonly HostFinger[];
}) => void;

export interface HostSocket {
  onOpen(listener: (event: unknown) => void): void;
  onMessage(listener: (event: { data: ArrayBuffer | string }) => void): void;
  onError(listener: (event: unknown) => void): void;
  onClose(listener: (event: unknown) => void): void;
  send(options: { data: ArrayBuffer } & Outcome): void;
  close(options: Outcome): void;
}

export interface HostSound {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  pause(): void;
  stop(): void;
  destroy(): void;
  onEnded(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
}

type Listen<T = void> = (listener: (event: T) => void) => void;

interface HostWindow {
  windowWidth: number;
  windowHeight: number;
  pixelRatio: number;
  /** Area of the window that isn't covered by a notch, rounded corners or the home bar. */
  safeArea?: { top: number; bottom: number };
}

export interface MiniGameHost {
  env: { USER_DATA_PATH: string };
  getWindowInfo?(): HostWindow;
  getSystemInfoSync(): HostWindow;
  /** The first call returns the canvas that the player sees. Later calls return canvases that aren't visible. */
  createCanvas(): HTMLCanvasElement;
  createImage(): HTMLImageElement;
  onWindowResize?: Listen<unknown>;
  onShow?: Listen<unknown>;
  onHide?: Listen<unknown>;
  onAudioInterruptionEnd?: Listen;
  showModal?(options: { title: string; content: string; showCancel: boolean }): void;
  onError?: Listen<unknown>;
  onUnhandledRejection?: Listen<{ reason: unknown }>;

  onTouchStart(listener: FingersMoved): void;
  onTouchMove(listener: FingersMoved): void;
  onTouchEnd(listener: FingersMoved): void;
  onTouchCancel(listener: FingersMoved): void;

  showKeyboard?(
    options: {
      defaultValue: string;
      maxLength: number;
      multiple: boolean;
      confirmHold: boolean;
      confirmType: 'done' | 'send';
    } & Outcome,
  ): void;
  updateKeyboard?(options: { value: string } & Outcome): void;
  hideKeyboard?(options: Outcome): void;
  onKeyboardInput?: Listen<{ value: string }>;
  onKeyboardConfirm?: Listen<{ value: string }>;
  onKeyboardComplete?: Listen<{ value: string }>;

  request(
    options: {
      url: string;
      method: string;
      header?: Record<string, string>;
      data?: string | ArrayBuffer;
      /** Prevents the host app from parsing JSON itself. */
      dataType: 'text';
      responseType: 'arraybuffer';
    } & Outcome<{ statusCode: number; data: ArrayBuffer }>,
  ): { abort(): void };
  /** If `filePath` is missing, the downloaded file is deleted when the game ends. */
  downloadFile(
    options: { url: string; filePath?: string } & Outcome<{ statusCode: number; tempFilePath?: string }>,
  ): { onProgressUpdate?(run: () => void): void } | undefined;
  connectSocket(options: { url: string } & Outcome): HostSocket;
  getFileSystemManager?(): HostFiles;

  getStorageSync(key: string): unknown;
  setStorageSync(key: string, text: string): void;
  removeStorageSync(key: string): void;

  createInnerAudioContext?(): HostSound;
  /** Downloads another package of the game's scripts and runs it. */
  loadSubpackage?(options: { name: string } & Outcome): unknown;

  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  triggerGC?(): void;
  onMemoryWarning?: Listen<{ level: number }>;
}

export function miniGameHost(): MiniGameHost | undefined {
  return (globalThis as { wx?: MiniGameHost }).wx;
}
