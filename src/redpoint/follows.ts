/** Names the notifications and other events after which badge controllers check their badges. */
import type { eFUNCTION_TYPE } from '../core/defs/eFUNCTION_TYPE';
import type { eItem } from '../core/defs/eItem';
import type { eShopId } from '../core/defs/eShopId';
import type { NotifyName } from '../core/defs/NotifyName';
import type { CmdCode } from '../runtime/net/CmdCode';
import type { CmdEnumActivityType, CmdItemType, CmdRedPointType } from '../runtime/net/protocol/enums';

type Special = `${'item' | 'item kind' | 'item use' | 'saved' | 'shop' | 'end of' | 'server badge'} ${string}`;

/**
 * Name of a server message (`CmdCode`), of a notification inside the client (`NotifyName`), or of a special event such
 * as `itemCount`.
 */
export type News = keyof typeof CmdCode | keyof typeof NotifyName | Special;

/** Methods of a badge controller, each with the events after which it runs. */
export type Follows<Ctrl> = { readonly [Operation in keyof Ctrl]?: readonly News[] };

/** Event: the player has more or fewer of this item. */
export const itemCount = (id: eItem | number): Special => `item ${id}`;
/** Event: the player has more or fewer items of this type. */
export const itemKind = (kind: CmdItemType): Special => `item kind ${kind}`;
/** Event: the player has more or fewer of an item that is used in the feature `use`, such as the farm. */
export const itemUse = (use: eFUNCTION_TYPE): Special => `item use ${use}`;
/**
 * Event: the server has saved a value for the player under the key `name`. If the key has the form "name#id", methods
 * that handle this event get the id.
 */
export const savedKey = (name: string): Special => `saved ${name}`;
/** Event: the data of this item shop has arrived or changed. */
export const shopNews = (id: eShopId): Special => `shop ${id}`;
/** Event: a timed activity of this kind has been removed. Methods that handle this event get the activity's id. */
export const activityEnd = (kind: CmdEnumActivityType): Special => `end of ${kind}`;
/**
 * Event: the server has turned a badge (red dot) of this type on or off. Methods that handle this event get the badge's
 * data.
 */
export const serverBadge = (type: CmdRedPointType): Special => `server badge ${type}`;

/** Notifications after which tasks may have changed. */
export const taskNews: readonly News[] = [
  'TaskInfoList',
  'TaskInfoVobc',
  'TaskReward',
  'TaskActiveReward',
  'TaskOnceReward',
];
