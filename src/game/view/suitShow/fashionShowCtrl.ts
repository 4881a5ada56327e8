/**
 * Badges (red dots) for the suit show (服饰展), where suits earn items. Shown if the player has better suits for the
 * current theme, if friends ask to borrow suits, or if there are items to collect.
 */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { Minute } from '../../../core/defs/Constants';
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eSuitShowSeat } from '../../../core/defs/eSuitShowSeat';
import { RPPath } from '../../../core/defs/RPPath';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { DressProxy } from '../../../model/dress/DressProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import { ClothingSuitShowRefMgr } from '../../../model/suitShow/ClothingSuitShowRefMgr';
import { ClothingSuitShowSeatRefMgr } from '../../../model/suitShow/ClothingSuitShowSeatRefMgr';
import { buffOf, extraOf } from '../../../model/suitShow/income';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';

const show = () => ClothingSuitShowProxy.re.getClothingSuitShowBO();
const mostFirst = (a: number, b: number) => b - a;
const sum = (buffs: readonly number[]) => buffs.reduce((total, buff) => total + buff, 0);

/** Does no checks, because the methods of `FashionShowCtrl` turn the badges on and off themselves. */
class ShowFn extends RPBaseFn<FashionShowCtrl> {
  protected override onCheck() {
    return true;
  }
}

class FashionShowCtrl extends RPFnCtrl {
  override readonly follows: Follows<FashionShowCtrl> = { checkRewardRp: ['FashionShowRewardTime'] };
  protected readonly fn = new ShowFn(this, eFnId.fashionShow);

  override init() {
    this.throttle();
    this.checkRewardRp();
  }

  checkAllRedPoint() {
    this.checkMaxprofitRedPoint();
    this.checkRewardRp();
  }

  checkBorrowRedPoint(isAsked: boolean) {
    this.light(isAsked, this.getBorrowPath());
  }

  checkRewardRp() {
    const minutes = (TimerUtils.serverTime - show().getCalculatedTime()) / Minute;
    this.light(RpRefMgr.it.greaterEqual(minutes, EnumRp.FashionShow), this.getRewardPath());
  }

  private light(isOn: boolean, path: string) {
    if (OpenMgr.checkOpenId(eFnId.fashionShow)) this.fn.toggle(isOn, path);
  }

  // ---- badge for better suits

  checkMaxprofitRedPoint(): boolean {
    const current = show().getGlobalInfo().type;
    const isBetter = bestExtra() > show().getExtra(current);
    for (const { clothingSuitShowRefId: themeId } of ClothingSuitShowRefMgr.it.getRefs())
      this.light(isBetter && themeId === current, RPPathMgr.p2(this.getThemePath(themeId), RPPathMgr.ComBtn));
    return isBetter;
  }

  // ---- badge paths

  getThemePath(themeId: number) {
    return RPPathMgr.p3(RPPathMgr.prePath(eFnId.fashionShow), RPPath.Clothing_Suit_Battle, themeId);
  }

  getBorrowPath() {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.fashionShow), RPPath.Clothing_Suit_Borrow);
  }

  getRewardPath() {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.fashionShow), RPPath.Clothing_Suit_Reward);
  }
}

/**
 * Returns how many items a minute the player's best suits could add. Suits that match the theme go into the slots for
 * the theme, all others into the remaining slots.
 */
function bestExtra(): number {
  const types = show().getCurClothingSuitShowSuitTypeRefIds();
  const own = DressProxy.re.getMySuit();
  const lent = show().getAskClothingSuitShowHelp();
  // Leaves out suits that the friend hasn't agreed to lend.
  const borrowed = lent.flatMap(({ isAgree, suitRefId }) => {
    return (isAgree && ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId)) || [];
  });
  const buff = (suit: (typeof own)[number]) => buffOf(suit, types);
  const isOfTheme = ({ suitTypeRefId }: (typeof own)[number]) => types.includes(suitTypeRefId);
  const forTheme = [...own.filter(isOfTheme), ...borrowed].map(buff).sort(mostFirst);
  const free = own
    .filter((suit) => !isOfTheme(suit))
    .map(buff)
    .sort(mostFirst);
  const seats = ClothingSuitShowSeatRefMgr.it.getRefs();
  const count = (type: eSuitShowSeat) => seats.filter((seat) => seat.type === type).length;
  const best = [...forTheme.slice(0, count(eSuitShowSeat.theme)), ...free.slice(0, count(eSuitShowSeat.free))];
  // Adds up the percentages first, as `getExtra` does. Otherwise rounding could make equal incomes differ.
  return extraOf(show().getBase(show().getGlobalInfo().type), sum(best));
}

export const fashionShowCtrl = new FashionShowCtrl();
