/** Error that refuses a request: the client gets its code and text instead of a reply. */
export class GameError extends Error {
  constructor(
    readonly code: number,
    readonly text = '',
  ) {
    super(`${code} ${text}`);
  }
}

export function error(code: number, text?: string) {
  return new GameError(code, text);
}
