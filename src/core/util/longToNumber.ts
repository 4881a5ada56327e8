/** Turns the server's 64-bit values into plain numbers; exact up to 2^53. */
export type Long = number | bigint | string;

export function longToNumber(value: Long | null | undefined): number {
  return Number(value ?? 0);
}
