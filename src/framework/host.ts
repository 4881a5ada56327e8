/** What the client runs in: a web page, a mini-game inside a host app, or the native shell. Fixed once at start. */

/** The native shell's runtime object, as far as the client calls it. */
export interface NativeRuntime {
  setExternalLink(url: string): void;
  setExternalLinkEx(url: string, x: number, y: number, width: number, height: number, flag: boolean): void;
  closeExternalLink(): void;
  config: { setDebugLevel(level: number): void };
  [operation: string]: any;
}

export const host: { isNative: boolean; isMiniGame: boolean; nativeRuntime: NativeRuntime | null } = {
  isNative: false,
  isMiniGame: false,
  nativeRuntime: null,
};
