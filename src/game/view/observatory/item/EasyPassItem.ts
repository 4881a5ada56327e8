/** Reward on the progress bar of the observatory (观星), with the number of stars that players need for the reward. */
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { EasyPassItemUI } from '../../../../gen/ui/ui/observatory/item/EasyPassItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../../model/observatory/ObservatoryUtils';
import type { ObservatoryEasyPassRef } from '../../../../model/observatory/observatoryTables';
import { canClaim } from '../RPObservatoryCtrl';

export class EasyPassItem extends EasyPassItemUI {
  override $varName = 'EasyPassItem';
  private row: ObservatoryEasyPassRef | undefined;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.take);
  }

  /** Moves the level's star onto the progress bar. `x` and `y` are the position of the bar, relative to this item. */
  setPosProg(x: number, y: number) {
    this.imgMark.pos(x - this.imgMark.width / 2, y - this.imgMark.height / 2);
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(ObservatoryProxy.re.curActivityId ?? '');
  }

  override get dataSource(): ObservatoryEasyPassRef | undefined {
    return this.row;
  }

  override set dataSource(row: ObservatoryEasyPassRef | undefined) {
    this.row = row;
    const { state } = this;
    if (!row || !state) return;
    const { level, needExp, active, reward } = row;
    const [isTaken, canTake] = [state.isReceive(level), canClaim(state, level)];
    const isReached = ItemUtils.getResItemNum(state.refMgr.getConfigRef()?.itemRefId ?? 0) >= needExp;
    ObservatoryUtils.setLabelColor10(state.refMgr.getConfigRef()?.type ?? 0, this.lbNeed);
    this.lbNeed.text = String(needExp);
    this.cell.setData(ItemUtils.design2itemList(reward)[0] ?? null);
    this.cell.alpha = isTaken ? 0.5 : 1;
    this.imgMark.skin = `ui/common/star${isReached ? '' : '_off'}.png`;
    this.imgTaken.visible = isTaken;
    this.imgLock.visible = !!active && !state.easyPassActive;
    this.imgGlow.visible = canTake;
    // A tap claims the reward. If that isn't possible, it shows what the item is.
    this.cell.showTipsEnable = !canTake;
    RPMgr.setIcon(canTake, this, null, { right: 4, top: 0 });
  }

  private take() {
    const { row, state } = this;
    if (!row || !state || !canClaim(state, row.level)) return;
    ObservatoryProxy.re.sendObservatoryEasyPassReward(state.activityId, row.level);
  }
}
