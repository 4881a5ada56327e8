/** Arguments of a dialog with a message and up to two buttons. `ViewTipsHelper.showGameTips` opens it. */
import { Lang } from '../../../core/text/Lang';
import { ELayerType } from '../common/ELayerType';

export enum EGameTipType {
  Text = 0,
  Html = 1,
  Buy = 2,
  Goods = 3,
}

/**
 * Stands in for each callback that the caller leaves out, so the fields hold a function by default
 * and not null.
 */
const nothing = () => {};

export class GameTipArgs {
  type = EGameTipType.Text;
  title: string = Lang.MGLang.a9;
  content = '';
  btnCancelText: string = Lang.BtnText.Cancel;
  btnConfirmText: string = Lang.BtnText.Confirm;
  isSingleBtn = false;
  hideCloseBtn = false;
  closeCb: () => void = nothing;
  cancelCb: () => void = nothing;
  confirmCb: () => void = nothing;
  updateCb: () => void = nothing;
  closeOnSide = true;
  goodsList: unknown[] | null = null;
  layer = ELayerType.UI;

  /**
   * Fields missing from `source` keep their defaults. A key that is present but undefined still
   * overwrites its default, so leave a callback out instead of passing undefined.
   */
  static create(source: Partial<GameTipArgs> = {}): GameTipArgs {
    return Object.assign(new GameTipArgs(), source);
  }
}
