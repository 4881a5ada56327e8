/** Converts 64-bit values from the server to numbers. They are exact up to 2^53. */
export type Long = number | bigint | string;

export function longToNumber(value: Long | null | undefined): number {
  return Number(value ?? 0);
}
