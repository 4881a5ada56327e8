/** Reads the server's attribute records, which name the type of their value. */
import type { CmdPlayerAttrVO } from '../../gen/proto/player_pb';

export type AttrValue = number | string | boolean;

/** Nothing for a type that the record has no field for. */
export function attrValue(attr: CmdPlayerAttrVO): AttrValue | null {
  const value = (attr as unknown as Record<string, AttrValue | bigint | undefined>)[`${attr.type}Value`];
  return typeof value === 'bigint' ? Number(value) : (value ?? null);
}
