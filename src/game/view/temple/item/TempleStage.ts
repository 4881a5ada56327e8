/**
 * Tab page where the player raises a god's grade (品). A higher grade allows more levels and improves the god's skill.
 */
import { Lang } from '../../../../core/text/Lang';
import { RPMgr } from '../../../../framework/RPMgr';
import { TempleStageUI } from '../../../../gen/ui/ui/temple/item/TempleStageUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { TempleProxy } from '../../../../model/temple/TempleProxy';
import { type TempleRef, TempleRefMgr } from '../../../../model/temple/TempleRefMgr';
import { type GiftRow, TempleUtils } from '../../../../model/temple/TempleUtils';
import { nextStage, type Step } from '../../../../model/temple/templeRules';
import { showGifts } from './giftRows';
import { showCost } from './showCost';

/**
 * Sets a god's present grade beside the next one and lets the player pay for the step between
 * them. TempleMain calls update() on each draw, and the page compares the new grade with the one
 * it showed last, so that the list sparkles only after a real rise of the same god. update()
 * stores the god, the grade and the next step before it fills the list, because rows() and raise()
 * read these fields. A tap sends a request or shows where to get the items; the new grade arrives
 * through TempleMain.
 */
export class TempleStage extends TempleStageUI {
  override $varName = 'TempleStage';

  private refId = 0;
  private stage = 0;
  private step: Step | null = null;

  constructor() {
    super();
    ClickEffect.onTap(this.btnUp, this, this.raise);
  }

  update(god: TempleRef) {
    const info = TempleProxy.re.getInfo(god.refId);
    if (!info) return;
    const { refId, stage, unlock } = info;
    const { it: tables } = TempleRefMgr;
    const hasRisen = this.refId === refId && this.stage !== stage;
    const next = nextStage(info);
    this.refId = refId;
    this.stage = stage;
    this.step = next;
    // The table returns its highest row for a grade that doesn't exist. With 6 as the highest
    // grade, asking for grade 7 gives row 6 again, so a god at the top still passes the check
    // below.
    const [row, after] = [tables.getStageRef(refId, stage), tables.getStageRef(refId, stage + 1)];
    if (!row || !after) return;
    this.viewSkill.update(god, unlock, stage);
    this.lbTop.visible = next.isTop;
    this.lbTop.text = row.name;
    this.lbLock.visible = !unlock;
    this.boxUp.visible = unlock && !next.isTop;
    this.imgArrow.visible = this.lbNext.visible = !next.isTop;
    this.lbNow.text = unlock ? row.name : Lang.p703;
    // Before the god is summoned, the next thing to reach is the present row itself, not the one
    // after it.
    this.lbNext.text = (unlock ? after : row).name;
    showGifts(this.listGift, this.rows(unlock, next.isTop), hasRisen ? { x: 200, y: -40 } : undefined);
    showCost(this.imgCost, this.lbCost, next.cost, next.canPay);
    // Reads the visibility set above, so the badge can't appear on a button that is hidden.
    RPMgr.setIcon(this.boxUp.visible && next.canPay, this.btnUp);
  }

  private rows(isPresent: boolean, isTop: boolean): GiftRow[] {
    const { refId, stage } = this;
    const { it: tables } = TempleRefMgr;
    if (isTop) return TempleUtils.stagePropDesc(refId, stage, false);
    // The gain is the difference between the two limits. If the limits were 10 and 20, the row
    // would hold '10' and '10', and showGifts() would show the second as +10.
    const [most = 0, later = 0] = [stage, stage + 1].map((one) => tables.getStageRef(refId, one)?.levelMax);
    const rows: GiftRow[] = [
      [Lang.w188, String(most), String(later - most)],
      ...TempleUtils.stagePropDesc(refId, stage),
    ];
    // If the player hasn't summoned the god yet, shows 0 for each bonus, and how much the god would add.
    return isPresent ? rows : rows.map(([name, now]) => [name, '0', now]);
  }

  private raise() {
    const { step, refId } = this;
    // No price means no further step, and before the first update there is no step at all. Both
    // leave the tap without effect.
    if (!step?.cost) return;
    if (step.canPay) void TempleProxy.re.send9602(refId);
    else UIHelper.showItemGetWay(step.cost);
  }
}
