/** What a mini-game's host offers for files and memory. */

interface Outcome<T = unknown> {
  success?: (result: T) => unknown;
  fail?: (result: unknown) => unknown;
}

export interface HostFiles {
  access(options: { path: string } & Outcome): void;
  /**
   * Returns nothing, so a missing path can only show as an exception.
   */
  accessSync(path: string): void;
  mkdirSync(path: string, recursive: boolean): void;
  readFile(options: { filePath: string; encoding: 'utf8' } & Outcome<{ data: string }>): void;
  unlink(options: { filePath: string } & Outcome): void;
  rmdir(options: { dirPath: string; recursive: boolean } & Outcome): void;
}

export interface MiniGameHost {
  env: { USER_DATA_PATH: string };
  getFileSystemManager?(): HostFiles;
  /**
   * `success` receives the status code, so a call of `success` alone doesn't prove that the file
   * was found.
   */
  downloadFile(options: { url: string; filePath: string } & Outcome<{ statusCode: number }>): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  triggerGC?(): void;
  onMemoryWarning?(listener: (warning: { level: number }) => void): void;
}

/**
 * Reads the global `wx` anew on each call and returns undefined if there is none, so callers must
 * handle both cases.
 */
export function miniGameHost(): MiniGameHost | undefined {
  return (globalThis as { wx?: MiniGameHost }).wx;
}
