/** Converts 64-bit values from the server to numbers. Values above 2^53 lose precision. */

export type Long = number | bigint | string;

export function longToNumber(value: Long | null | undefined): number {
  return Number(value ?? 0);
}
