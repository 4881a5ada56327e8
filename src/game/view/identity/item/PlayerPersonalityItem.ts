/**
 * List entry for one copy of a title (称号): players can own the same title several times. A button activates the copy,
 * puts it on or takes it off.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { PlayerPersonalityItemUI } from '../../../../gen/ui/ui/identity/item/PlayerPersonalityItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemVO } from '../../../../model/item/ItemVO';
import type { DesignationRef } from '../../../../model/player/DesignationRefMgr';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';

export enum CopyState {
  /** The player has received this title several times. Another copy is active, so this one can't be activated. */
  Waiting = -1,
  Inactive = 1,
  Worn = 2,
  Active = 3,
}

const inactive = { text: Lang.p287, color: '#EA4D49' };
const active = { text: Lang.p286, color: '#57A74F' };
const texts = {
  [CopyState.Waiting]: { text: '', color: active.color },
  [CopyState.Inactive]: inactive,
  [CopyState.Worn]: active,
  [CopyState.Active]: active,
};

export class PlayerPersonalityItem extends PlayerPersonalityItemUI {
  override $varName = 'PlayerPersonalityItem';
  refId = 0;
  private state = CopyState.Waiting;

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, this.use);
  }

  setData({ designationRefId }: DesignationRef) {
    this.refId = designationRefId;
    this.viewItem.setData(new ItemVO(designationRefId, 1));
  }

  updateState(state: CopyState) {
    this.state = state;
    this.btnUse.label = state === CopyState.Worn ? Lang.p626 : state === CopyState.Active ? Lang.p627 : Lang.p625;
    this.btnUse.gray = state === CopyState.Waiting;
    this.imgUsed.visible = state === CopyState.Worn;
    this.updateStateLabel(state);
  }

  updateStateLabel(state: CopyState) {
    Object.assign(this.lblState, texts[state]);
  }

  select(isSelected: boolean) {
    this.imgSelected.visible = isSelected;
  }

  private async use({ target }: PointerEvent) {
    const { refId, state } = this;
    if (!refId) return;
    const titles = PlayerProxy.re;
    const isWearable = state === CopyState.Worn || state === CopyState.Active;
    if (!isWearable && titles.getDesignationInfo(refId)?.active) return UIHelper.showTips(Lang.p1010);
    if (state === CopyState.Waiting) return;
    try {
      if (state === CopyState.Inactive) await titles.requestActiveDesignation(refId);
      BeMgr.it.bindCode(target, CmdCode.ChangePlayerPersonality);
      const { designation } = CmdPlayerPersonalityType;
      await titles.requestChangePlayerPersonality(designation, state === CopyState.Worn ? 0 : refId);
    } catch {
      // The server's error reply is already on the screen.
    }
  }
}
