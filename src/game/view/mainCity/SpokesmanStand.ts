/**
 * Shows the wealthiest player, the spokesman (代言人), on the main street: the character, the name, and a hint about likes
 * and red packets.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import type { MainShopViewUI } from '../../../gen/ui/ui/mainCity/MainShopViewUI';
import { DressHelper } from '../../../model/dress/DressHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { AssetsLog } from '../../../runtime/log/loggers';

export class SpokesmanStand {
  /** Clothes that the character wears, as text; empty while no character is drawn. */
  private worn = '';
  /** True while the street is hidden. No character is drawn then. */
  private isCovered = false;

  constructor(private readonly view: MainShopViewUI) {}

  refresh() {
    const { dyrImg, lbDyrName, dryStateImg, lbDyrState } = this.view;
    const { curVO, isSettlementTime } = SpokesmanProxy.re;
    dyrImg.visible = !!curVO && !isSettlementTime && OpenMgr.checkOpenId(eFnId.spokesman);
    if (!curVO || !dyrImg.visible) return;
    lbDyrName.text = curVO.playerName;
    lbDyrState.text = news();
    dryStateImg.visible = lbDyrState.visible = !!lbDyrState.text;
  }

  dress() {
    this.isCovered = false;
    if (!this.view.dyrImg.visible) return;
    const { curVO, spokesmanClothes } = SpokesmanProxy.re;
    this.worn = look(spokesmanClothes);
    if (spokesmanClothes?.length) DressHelper.putModelWithClothes(this.view.roleBox, spokesmanClothes);
    else AssetsLog.warn(`The spokesman ${curVO?.playerId} has no clothes`);
  }

  undress() {
    this.isCovered = true;
    this.worn = '';
    this.view.roleBox.destroyChildren();
  }

  /** Draws the character again if there is a new spokesman, or if the spokesman has changed clothes. */
  dressAnew() {
    if (!this.isCovered && this.worn !== look(SpokesmanProxy.re.spokesmanClothes)) this.dress();
  }
}

/** Returns a reminder to hand out red packets, to give the spokesman a like, or to take a red packet. */
function news() {
  const { infoVO, isSpokesman, rpNum } = SpokesmanProxy.re;
  if (isSpokesman) return infoVO.getIsHasRedBag() ? Lang.zz82 : '';
  if (!infoVO.wish) return Lang.zz81;
  return rpNum ? Lang.zz85 : '';
}

const look = (clothes: readonly number[] = []) => clothes.map(String).sort().join();
