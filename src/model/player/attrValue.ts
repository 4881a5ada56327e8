/** Reads attributes of the player that the server sends. Each attribute names the type of its value. */
import type { CmdPlayerAttrVO } from '../../gen/proto/player_pb';

export type AttrValue = number | string | boolean;

/** Returns the value of an attribute, or null if its type is unknown. */
export function attrValue(attr: CmdPlayerAttrVO): AttrValue | null {
  const value = (attr as unknown as Record<string, AttrValue | bigint | undefined>)[`${attr.type}Value`];
  return typeof value === 'bigint' ? Number(value) : (value ?? null);
}
