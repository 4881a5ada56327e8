/** The spokesman's place in the great street: the figure, the name, and what waits there for the player. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import type { MainShopViewUI } from '../../../gen/ui/ui/mainCity/MainShopViewUI';
import { DressHelper } from '../../../model/dress/DressHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { AssetsLog } from '../../../runtime/log/loggers';

export class SpokesmanStand {
  /** What the figure wears, empty while there is none. */
  private worn = '';
  /** The street is covered: nobody needs a figure there. */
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
    else AssetsLog.warn(`代言人没有服装数据 ${curVO?.playerId}`);
  }

  undress() {
    this.isCovered = true;
    this.worn = '';
    this.view.roleBox.destroyChildren();
  }

  /** Somebody took the place, or the same one is in other clothes. */
  dressAnew() {
    if (!this.isCovered && this.worn !== look(SpokesmanProxy.re.spokesmanClothes)) this.dress();
  }
}

function news() {
  const { infoVO, isSpokesman, rpNum } = SpokesmanProxy.re;
  if (isSpokesman) return infoVO.getIsHasRedBag() ? Lang.zz82 : '';
  if (!infoVO.wish) return Lang.zz81;
  return rpNum ? Lang.zz85 : '';
}

const look = (clothes: readonly number[] = []) => clothes.map(String).sort().join();
