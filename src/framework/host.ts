/** What the client runs in: a web page, a mini-game inside a host app, or the native shell. Fixed once at start. */

/** What the native shell does for the client, method by method; arguments and answers are texts. */
export interface ShellBridge {
  callWithAnswer(callback: (answer: string) => void, method: string, text: string): void;
  call(method: string, text: string): void;
}

/** The native shell's runtime object, as far as the client calls it. */
export interface NativeRuntime {
  /** The phone's system, "iOS" among them. */
  system?: string;
  createBridge?(className: string): ShellBridge;
  setExternalLink(url: string): void;
  setExternalLinkEx(url: string, x: number, y: number, width: number, height: number, flag: boolean): void;
  /** Old shells lack it. */
  closeExternalLink?(): void;
  config: { setDebugLevel(level: number): void; setMaxTextureMemory?(bytes: number): void };
  [operation: string]: any;
}

export const host: { isNative: boolean; isMiniGame: boolean; nativeRuntime: NativeRuntime | null } = {
  isNative: false,
  isMiniGame: false,
  nativeRuntime: null,
};
