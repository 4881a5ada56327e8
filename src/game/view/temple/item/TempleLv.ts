/**
 * Tab page where the player donates to a god. This raises the god's level, which strengthens all talents (staff
 * members).
 */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { TempleLvUI } from '../../../../gen/ui/ui/temple/item/TempleLvUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { TempleProxy } from '../../../../model/temple/TempleProxy';
import { type TempleRef, TempleRefMgr } from '../../../../model/temple/TempleRefMgr';
import { TempleUtils } from '../../../../model/temple/TempleUtils';
import { nextLevel, type Step } from '../../../../model/temple/templeRules';
import { shineOn, showGifts } from './giftRows';
import { showCost } from './showCost';

/**
 * Compares the state of a god with the last state it showed, and so finds out by itself whether a
 * donation has just raised the level. TempleMain calls update() whenever it draws, also while this
 * page is hidden. update() keeps the next step with its price, and a tap on the button acts on
 * this stored step. The result of a donation comes back through TempleMain's reactions, which lead
 * to update() again.
 */
const RING = { from: 130, angle: 280, radius: 108 };
/** Progress that the ring shows instead of 0. With 0, the ring would be hidden. */
const SLIVER = 0.001;

export class TempleLv extends TempleLvUI {
  override $varName = 'TempleLv';

  private refId = 0;
  private level = 0;
  private step: Step | null = null;

  /**
   * The listener is attached once here, because update() runs many times on the same control and
   * would add another listener each time.
   */
  constructor() {
    super();
    ClickEffect.onTap(this.btnUp, this, this.donate);
  }

  update(god: TempleRef) {
    const info = TempleProxy.re.getInfo(god.refId);
    if (!info) return;
    const { refId, level, stage, unlock } = info;
    const { it: tables } = TempleRefMgr;
    // Must be computed before the fields are overwritten below. A change counts only for the same
    // god, so neither the first update, where refId is still 0, nor a turn to another god plays
    // the effect.
    const hasRisen = this.refId === refId && this.level !== level;
    const next = nextLevel(info);
    this.refId = refId;
    this.level = level;
    this.step = next;
    const isRising = !next.isTop && !next.isCapped && unlock;
    this.lbTop.visible = next.isTop;
    this.boxUp.visible = isRising;
    this.lbLock.visible = !unlock;
    // Shown when the grade, not the end of the table, stops the level. The text names the next
    // grade, which the player needs in order to go on.
    this.lbTip.visible = unlock && next.isCapped && !next.isTop;
    this.lbTip.text = StringUtil.format(Lang.w182, tables.getStageRef(refId, stage + 1)?.name ?? '');
    // The second number is the limit of the present grade, such as 10/10 when the limit is
    // reached. At the top level, the level itself is used for both numbers.
    this.lbLevel.text = `${level}/${next.isTop ? level : tables.getStageRef(refId, stage)?.levelMax}`;
    showGifts(
      this.listGift,
      TempleUtils.allPropDesc(refId, level, stage, !next.isTop),
      hasRisen ? { x: 70, y: -40 } : undefined,
    );
    showCost(this.imgCost, this.lbCost, next.cost, next.canPay);
    RPMgr.setIcon(isRising && next.canPay, this.btnUp, null, { skinType: eRpSkinType.upType });
    this.showPart(refId, level);
    if (hasRisen) shineOn(this.imgPart);
  }

  /** Shows the part of the temple that the player's donations are building, and how many of its levels are finished. */
  private showPart(refId: number, level: number) {
    const { it: tables } = TempleRefMgr;
    // Looks at the next level, since that is the one being built. If it has no row, part 1 is
    // taken.
    const part = tables.getLevelRef(refId, level + 1)?.partsId ?? 1;
    const [first, last] = tables.getprogNum(refId, part);
    // Both ends of the range count. With a part from 11 to 20, level 14 gives 14 - 11 + 1 = 4 of
    // 10, so the ring is filled to 0.4. Level 10 gives 0 of 10, and the ring gets SLIVER.
    const [done, total] = [level - first + 1, last - first + 1];
    // Part ids start at 1, the array at 0.
    this.imgPart.skin = `ui/temple/${tables.getPartRefs()[part - 1]?.pic}.png`;
    GameUtil.setCircleMask(this.imgRing, done / total || SLIVER, RING.from, RING.angle, RING.radius);
    this.lbDone.text = String(done);
    this.lbTotal.text = `/${total}`;
  }

  private donate() {
    const { step, refId } = this;
    // There is nothing to do before the first update, or if the next step has no price.
    if (!step?.cost) return;
    if (step.canPay) void TempleProxy.re.send9603(refId);
    else UIHelper.showItemGetWay(step.cost);
  }
}
