/** Screen where the player upgrades a talent's (staff member's) aureoles (光环), which raise attributes. */
import { eBUILDING_DIRECTION } from '../../../core/defs/eBUILDING_DIRECTION';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { ITEM_QUALITY } from '../../../core/defs/ITEM_QUALITY';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { TalentAureoleDialogUI } from '../../../gen/ui/ui/talent/TalentAureoleDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { TalentAureoleRefMgr } from '../../../model/talent/config/TalentAureoleRefMgr';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentAureoleItem } from './item/TalentAureoleItem';
import { showTalentPortrait } from './talentBackground';

/**
 * Shows the aureoles of one talent at a time and lets the player move on to other talents with the
 * arrows. Everything hangs on `talentId`: `open` sets it and fills the portrait, the arrows, the
 * currency and the list, while the reactions only fill the list again. The arrows skip talents
 * whose aureoles can't be upgraded yet, so `neighbour` may take several steps in one direction.
 */
declare global {
  interface ScreenArgs {
    TalentAureoleDialog: readonly [talent: TalentInfoVO];
  }
}

/**
 * Items with which the player upgrades aureoles (bonuses for a talent's attributes): the first for talents of orange
 * quality, the second for red quality.
 */
const [ORANGE_LAMP, RED_LAMP] = [200122, 200123];
const { left, right } = eBUILDING_DIRECTION;

export class TalentAureoleDialog extends BaseMediator<TalentAureoleDialogUI> {
  static override readonly NAME = 'TalentAureoleDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentAureoleDialogUI;

  /**
   * Only the id is kept. The talent is looked up again for each drawing, so a redraw after an
   * upgrade uses the proxy's current data.
   */
  private talentId = 0;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.boxMoney, view.imgQualityBg, view.imgPlayer];
    view.btnHelp.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
      UIHelper.showSysDescView(eSysType.talentAureole);
    });
    view.imgLeftArrow.on(NodeEvent.Tap, this, () => this.switchTo(left));
    view.imgRightArrow.on(NodeEvent.Tap, this, () => this.switchTo(right));
    view.viewRes2.dataSource = eItem.DIAMONDS;
    this.open(this.getArgs<'TalentAureoleDialog'>()[0].talentRefId);
  }

  private open(talentId: number) {
    this.talentId = talentId;
    const talent = TalentProxy.re.getTalentInfoVO(talentId);
    if (!talent) return;
    showTalentPortrait(this.view, talent.ref, talent.order);
    // The search to the right decides for both arrows. This relies on the order being a ring, in
    // which a talent found on one side can be reached from the other side too.
    this.view.imgLeftArrow.visible = this.view.imgRightArrow.visible = !!this.neighbour(right);
    // Any quality other than orange gets the second item, not just red.
    this.view.viewRes1.dataSource = talent.ref.order === ITEM_QUALITY.ORANGE ? ORANGE_LAMP : RED_LAMP;
    this.showAureoles();
  }

  private switchTo(direction: eBUILDING_DIRECTION) {
    const next = this.neighbour(direction);
    // An id of 0 means that there is nobody to switch to, so the screen stays as it is.
    if (next) this.open(next);
  }

  /** Returns the id of the next talent whose aureoles are unlocked, or 0 if there is no other. */
  private neighbour(direction: eBUILDING_DIRECTION) {
    const { re } = TalentProxy;
    let next = TalentUtil.getSwitchTalent(this.talentId, direction);
    // The search ends without a result when it comes back to the talent it began with, or when
    // there is no next one. From A, with B locked and C unlocked, it returns C. If C is locked
    // too, it reaches A again and returns 0.
    while (next && next.talentRefId !== this.talentId) {
      const { talentRefId } = next;
      // Both conditions have to hold: the talent has aureoles, and they may be upgraded.
      if (re.isAureoleEnable(talentRefId) && re.isAureoleLevelUp(talentRefId)) return talentRefId;
      next = TalentUtil.getSwitchTalent(talentRefId, direction);
    }
    return 0;
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.TalentAureoleLevelUp]: () => {
      this.showAureoles();
      UIHelper.showTips(Lang.y107);
    },
    // A change of the player's items redraws the list too, but without the tip for an upgrade.
    [CmdCode.ItemBc]: () => this.showAureoles(),
  };

  private showAureoles() {
    const { listAureole } = this.view;
    const talent = TalentProxy.re.getTalentInfoVO(this.talentId);
    if (!talent) return;
    const rows = TalentAureoleRefMgr.it.getAllRefs().filter(({ order }) => order === talent.ref.order);
    // Several rows can share a `refId`, and the list needs one entry for each. The set keeps the
    // order of first appearance: 1, 1, 2 becomes 1, 2.
    const ids = [...new Set(rows.map(({ refId }) => refId))];
    listAureole.itemRender = TalentAureoleItem;
    // The handler holds the ids and the talent of this call. It is set before the array, so new
    // entries aren't drawn with the data of the talent shown before.
    listAureole.renderHandler = (cell: TalentAureoleItem, index: number) => cell.setData(ids[index], talent);
    listAureole.array = ids;
  }
}
