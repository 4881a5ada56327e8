/**
 * Functions that show a stall of the cross-server market: its name, its income, and who holds it. Several screens use
 * them.
 */
import { ConstantRefMgr } from '../../../../core/config/ConstantRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { getSkeletonByPath } from '../../../../core/util/skeletons';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { Image, Label, Node, Skeleton } from '../../../../engine';
import type { KFStallPointVO } from '../../../../model/stall/KFStallPointVO';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { serverTag } from '../../../../model/stall/marketNames';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { countDown } from '../../common/countDown';

/** Character of the keeper (神秘摊主), who holds all slots that no player has taken. */
const KEEPER = 'effect/skeleton/qTalent/99009.sk';
/** Outline colours of a stall's name, by its level. */
const strokes = ['#55954e', '#5a93ac', '#d06d3c'];

interface Plated {
  imgStall: Image;
  imgPlate: Image;
  lbName: Label;
}

export function showPlate(view: Plated, { ref }: KFStallVO) {
  view.imgStall.skin = `single/stall/${ref.icon}.png`;
  view.imgStall.scaleX = ref.scaleX;
  view.imgPlate.skin = `ui/stall/kfbt_05_${ref.level}.png`;
  view.lbName.text = ref.name;
  view.lbName.strokeColor = strokes[ref.level - 1] ?? strokes[0];
}

/** Returns a text with the lowest and the highest income of the stall's slots. */
export function incomeText({ income }: KFStallVO) {
  const ends = income.length > 1 ? [income[0], income[income.length - 1]] : [income[0] ?? 0];
  return `${ends.join('~')}/${Lang.p150}`;
}

export const seatsText = ({ count, ref }: KFStallVO) => `${count}/${ref.maxPlayers}`;

export const holderName = (seat: KFStallPointVO | undefined) =>
  seat?.isPlayers ? serverTag(seat.serverId) + seat.playerName : Lang.c98;

/** Counts down the time for which a slot is still held. Then shows `ended`, or calls it if it is a function. */
export const countSeat = (label: Label, end: number | (() => number), ended: string | (() => unknown) = '') =>
  countDown(label, end, ended, (left) => TimerUtils.leftTime1(left, 'hh:mm:ss'));

/**
 * Shows the keeper (神秘摊主) and a piece of furniture if `isThere` is true, otherwise hides both. The keeper is a
 * computer-controlled character who stands in slots that no player has taken.
 */
export function showKeeper(
  box: Node,
  furniture: Image,
  isThere: boolean,
  place: { x: number; y: number; scale: number },
) {
  const [piece] = ConstantRefMgr.it.getConstantRefById('KFSTALL_ITEM_IMG')?.value.split('_') ?? [];
  furniture.skin = isThere && piece ? PathUtil.getFurniture(piece) : '';
  box.visible = isThere;
  if (!isThere) return box.destroyChildren();
  if (box.children.length) return;
  getSkeletonByPath(KEEPER, (keeper: Skeleton) => {
    if (box.destroyed || !box.visible || box.children.length) return keeper.destroy();
    box.addChild(keeper).pos(place.x, place.y);
    keeper.scale.set(place.scale);
    keeper.play('idle', true);
    return undefined;
  });
}
