/**
 * Data tables of the simulated players: portraits, which players can also buy, and greetings and signatures for
 * messages.
 */
import type { AvatarRef as Avatar } from '../../src/core/config/AvatarRefMgr';
import type { MailRef as Mail } from '../../src/core/config/MailRefMgr';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { givenBy, item, portrait } from './support/itemRows';

/** Names of the portraits, in the order of the simulated players in `sandbox/game/cast.ts`. */
const portraits: readonly string[] = [
  '晨市提篮',
  '炉边煮茶',
  '量米掌秤',
  '姗姗来迟',
  '元夕提灯',
  '栗园静坐',
  '锦衣临风',
  '半弦听雨',
  '灯下校书',
  '江上停舟',
  '高门大宅',
  '远客问价',
];

const FIRST = 1_600_011;
const iconOf = (index: number) => `neighbour${index + 1}`;

export const AvatarRef: Avatar[] = portraits.map((_, index) => ({
  avatarRefId: FIRST + index,
  desc: '商会商店可购买',
  sort: 11 + index,
  icon: iconOf(index),
}));

export const ItemRef = portraits.map((name, index) =>
  item(FIRST + index, name, '城中一位老街坊的模样。', 3, {
    ...portrait,
    icon: iconOf(index),
    obtainMethod: givenBy(eGetWay.Guild_Shop),
  }),
);

/** Greetings and signatures of messages. `refId` is the player id of the sender. */
export const MailRef: Mail[] = [
  { refId: 101, mailHead: '哎，隔壁的掌柜：', signature: '巷口卖蛋的 盛一篮' },
  { refId: 102, mailHead: '掌柜的，见字如面：', signature: '温小炉' },
  { refId: 108, mailHead: '尊敬的掌柜：', signature: '容半弦 敬上' },
];
