/** The spokesman's place in the great street: the figure, the name, and what waits there for the player. */
import { Lang } from '../../../core/text/Lang';
import { callByName } from '../../../framework/callByName';
import type { MainShopViewUI } from '../../../gen/ui/ui/mainCity/MainShopViewUI';
import { DressHelper } from '../../../model/dress/DressHelper';
import { AssetsLog } from '../../../runtime/log/loggers';

interface Spokesman {
  playerId: number;
  playerName: string;
  clothingRefIds?: readonly number[];
}

interface SpokesmanInfo {
  getIsHasRedBag(): boolean;
  /** Liked today. */
  wish: boolean;
  lastInfo?: Spokesman | null;
  curInfo?: Spokesman | null;
}

const ask = <T>(what: string) => callByName('SpokesmanProxy', what) as T | undefined;

export class SpokesmanStand {
  constructor(private readonly view: MainShopViewUI) {}

  refresh() {
    const { dyrImg, lbDyrName, dryStateImg, lbDyrState } = this.view;
    const current = ask<Spokesman | null>('curVO');
    dyrImg.visible = !!current && !ask('isSettlementTime');
    if (!current || !dyrImg.visible) return;
    lbDyrName.text = current.playerName;
    lbDyrState.text = news();
    dryStateImg.visible = lbDyrState.visible = !!lbDyrState.text;
  }

  dress() {
    if (!this.view.dyrImg.visible) return;
    const clothes = ask<readonly number[] | null>('spokesmanClothes');
    if (clothes) DressHelper.putModelWithClothes(this.view.roleBox, clothes);
    else AssetsLog.warn(`代言人没有服装数据 ${ask<Spokesman>('curVO')?.playerId}`);
  }

  undress() {
    this.view.roleBox.destroyChildren();
  }

  /** Another one took the place, or the same one in other clothes. */
  dressAnew() {
    const { lastInfo, curInfo } = ask<SpokesmanInfo>('infoVO') ?? {};
    if (lastInfo && curInfo && look(lastInfo) !== look(curInfo)) this.dress();
  }
}

function news() {
  const info = ask<SpokesmanInfo>('infoVO');
  if (ask('isSpokesman')) return info?.getIsHasRedBag() ? Lang.zz82 : '';
  if (info && !info.wish) return Lang.zz81;
  return ask<number>('rpNum') ? Lang.zz85 : '';
}

const look = ({ clothingRefIds = [] }: Spokesman) => clothingRefIds.map(String).sort().join();
