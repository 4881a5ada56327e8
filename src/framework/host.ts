/** Where the client runs: in a web page, as a mini-game in a host app, or in the installed app. Set once at startup. */

/** Calls methods of the installed app's native code. Arguments and answers are texts. */
export interface ShellBridge {
  callWithAnswer(callback: (answer: string) => void, method: string, text: string): void;
  call(method: string, text: string): void;
}

/** Global object of the installed app. Only members that the client uses are listed here. */
export interface NativeRuntime {
  /** Operating system of the phone, for example "iOS". */
  system?: string;
  createBridge?(className: string): ShellBridge;
  setExternalLink(url: string): void;
  setExternalLinkEx(url: string, x: number, y: number, width: number, height: number, flag: boolean): void;
  /** Missing in old versions of the app. */
  closeExternalLink?(): void;
  config: { setDebugLevel(level: number): void; setMaxTextureMemory?(bytes: number): void };
  [operation: string]: any;
}

export const host: { isNative: boolean; isMiniGame: boolean; nativeRuntime: NativeRuntime | null } = {
  isNative: false,
  isMiniGame: false,
  nativeRuntime: null,
};
