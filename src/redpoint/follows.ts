/** What a badge controller follows: news by its name, and what only the content of some news tells. */
import type { eFUNCTION_TYPE } from '../core/defs/eFUNCTION_TYPE';
import type { eItem } from '../core/defs/eItem';
import type { eShopId } from '../core/defs/eShopId';
import type { NotifyName } from '../core/defs/NotifyName';
import type { CmdCode } from '../runtime/net/CmdCode';
import type { CmdEnumActivityType, CmdItemType, CmdRedPointType } from '../runtime/net/protocol/enums';

type Special = `${'item' | 'item kind' | 'item use' | 'saved' | 'shop' | 'end of' | 'server badge'} ${string}`;

/** A reply, a push or a notification, or one of those below. */
export type News = keyof typeof CmdCode | keyof typeof NotifyName | Special;

/** Each operation with the news after which it runs. */
export type Follows<Ctrl> = { readonly [Operation in keyof Ctrl]?: readonly News[] };

/** She has more or less of an item. */
export const itemCount = (id: eItem | number): Special => `item ${id}`;
export const itemKind = (kind: CmdItemType): Special => `item kind ${kind}`;
export const itemUse = (use: eFUNCTION_TYPE): Special => `item use ${use}`;
/** A text that is kept on the server; the operation hears what stands behind its "#". */
export const savedKey = (name: string): Special => `saved ${name}`;
export const shopNews = (id: eShopId): Special => `shop ${id}`;
/** An activity of the kind has gone; the operation hears its id. */
export const activityEnd = (kind: CmdEnumActivityType): Special => `end of ${kind}`;
/** A badge that the server decides; the operation hears its record. */
export const serverBadge = (type: CmdRedPointType): Special => `server badge ${type}`;

/** Whatever moves tasks on. */
export const taskNews: readonly News[] = [
  'TaskInfoList',
  'TaskInfoVobc',
  'TaskReward',
  'TaskActiveReward',
  'TaskOnceReward',
];
