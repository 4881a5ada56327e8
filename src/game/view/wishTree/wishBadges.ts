/**
 * Keys of the badges (red dots) for the wish tree (许愿树), a prize draw where players win clothes. Badges named `…Inside`
 * appear only on the wish tree's own screen. The others also appear on the buttons that open this screen.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { WishType } from '../../../core/defs/WishType';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const { p2, p3 } = RPPathMgr;
const outside = () => RPPathMgr.prePath(eFnId.wishTree);
const inside = () => RPPathMgr.prePathSingle(eFnId.wishTree);

export const wishBadges = {
  poolInside: (pool: WishType) => p2(inside(), pool),
  free: (pool: WishType) => p3(outside(), pool, 'Free'),
  freeInside: (pool: WishType) => p3(inside(), pool, 'Free'),
  ten: (pool: WishType) => p3(outside(), pool, 'Ten'),
  tenInside: (pool: WishType) => p3(inside(), pool, 'Ten'),
  get card() {
    return p2(outside(), 'WishCard');
  },
  get cardInside() {
    return p2(inside(), 'WishCard');
  },
  get shop() {
    return p2(outside(), 'WishChange');
  },
  get shopInside() {
    return p2(inside(), 'WishChange');
  },
};
