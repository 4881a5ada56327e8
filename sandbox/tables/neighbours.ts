/** The neighbours' portraits, each an item too as all portraits are, and how they begin and end their letters. */
import type { AvatarRef as Avatar } from '../../src/core/config/AvatarRefMgr';
import type { MailRef as Mail } from '../../src/core/config/MailRefMgr';
import { item, portrait } from './support/itemRows';

/** In the order of the neighbours. */
const portraits: readonly (readonly [name: string, icon: string])[] = [
  ['晨市提篮', 'trader12'],
  ['炉边煮茶', 'trader19'],
  ['量米掌秤', 'trader22'],
  ['姗姗来迟', 'trader27'],
  ['元夕提灯', 'trader28'],
  ['栗园静坐', 'trader37'],
  ['锦衣临风', 'trader24'],
  ['半弦听雨', 'trader39'],
  ['灯下校书', 'trader2'],
  ['江上停舟', 'trader8'],
  ['高门大宅', 'trader33'],
  ['远客问价', 'trader35'],
];

const FIRST = 1_600_011;

export const AvatarRef: Avatar[] = portraits.map(([, icon], index) => ({
  avatarRefId: FIRST + index,
  desc: '商会活动可获得',
  sort: 11 + index,
  icon,
}));

export const ItemRef = portraits.map(([name, icon], index) =>
  item(FIRST + index, name, '城中一位老街坊的模样。', 3, { ...portrait, icon }),
);

/** By the neighbour's id. */
export const MailRef: Mail[] = [
  { refId: 101, mailHead: '哎，隔壁的掌柜：', signature: '巷口卖蛋的 盛一篮' },
  { refId: 102, mailHead: '掌柜的，见字如面：', signature: '温小炉' },
  { refId: 108, mailHead: '尊敬的掌柜：', signature: '容半弦 敬上' },
];
