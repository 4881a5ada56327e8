/**
 * Screen where the player gives a talent (staff member) one more star. This costs fragments (碎片) of the same talent.
 */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eBUILDING_DIRECTION } from '../../../core/defs/eBUILDING_DIRECTION';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TalentFurtherDialogUI } from '../../../gen/ui/ui/talent/TalentFurtherDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { type TalentStarRef, TalentStarRefMgr } from '../../../model/talent/config/TalentStarRefMgr';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentStarPreviewItem } from './item/TalentStarPreviewItem';
import { showTalentPortrait } from './talentBackground';

declare global {
  interface NewsBodies {
    [NotifyName.CLOSE_MEDIATOR]: string;
  }
}

declare global {
  interface ScreenArgs {
    TalentFurtherDialog: readonly [talentId: number];
  }
}

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
const { left, right } = eBUILDING_DIRECTION;
const [ENOUGH, SHORT] = ['#1ea009', '#eb2f2f'];
const STAR_BONUS = 'TalentStarAddDialog';

export class TalentFurtherDialog extends BaseMediator<TalentFurtherDialogUI> {
  static override readonly NAME = 'TalentFurtherDialog';
  override readonly layout = TalentFurtherDialogUI;

  private talentId = 0;
  /**
   * First item of the price for the next star, or null if there is none. refresh sets it; showCost
   * and starUp read it, so they have to run after refresh.
   */
  private cost: ItemVO | null = null;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.imgQualityBg, view.imgPlayer, view.viewInfo];
    view.btnFurther.on(NodeEvent.Tap, this, this.starUp);
    // The id is passed as a function because the arrows can change the talent while the screen is
    // open. A plain value would stay at the 0 that talentId holds at this point.
    opens(view.btnHelp, STAR_BONUS, () => this.talentId);
    view.imgLeftArrow.on(NodeEvent.Tap, this, () => this.switchTo(left));
    view.imgRightArrow.on(NodeEvent.Tap, this, () => this.switchTo(right));
    this.open(this.getArgs<'TalentFurtherDialog'>()[0]);
  }

  /**
   * Shows a talent in the screen as it is, both at the start and when the arrows are used. The id
   * must be stored before refresh, which reads it, and the button's badge is moved to the path of
   * the new talent.
   */
  open(talentId: number) {
    this.talentId = talentId;
    RPMgr.rebind(this.view.btnFurther, RPTalentPath.talentOnBattleStarPath(talentId));
    this.refresh();
  }

  /** Notifies the talent's detail screen, which doesn't update while this screen covers it. */
  override finalClose() {
    EventCenter.eventAll(NotifyName.CLOSE_MEDIATOR, TalentFurtherDialog.NAME);
  }

  protected override readonly reactions: Reactions = {
    // A change of items affects just the amount owned, so the cost alone is redrawn. A new star
    // changes attributes, labels and price, and needs the full refresh.
    [CmdCode.ItemBc]: () => this.showCost(),
    [CmdCode.TalentStarUp]: () => this.refresh(),
  };

  private switchTo(direction: eBUILDING_DIRECTION) {
    const next = TalentUtil.getSwitchTalent(this.talentId, direction);
    // Without a neighbour the current talent stays on screen.
    if (next) this.open(next.talentRefId);
  }

  // ---- adding a star, and its cost

  private refresh() {
    const { view, talentId } = this;
    const talent = TalentProxy.re.getTalentInfoVO(talentId);
    if (!talent) return;
    const { star, order, ref } = talent;
    // Looks up the rows for the current star and the one above. With 4 stars these are rows 4 and
    // 5; if row 5 doesn't exist, the talent has the highest star.
    const [now, next] = [star, star + 1].map((lv) => TalentStarRefMgr.it.getTalentStarRef2ById(talentId, lv));
    showTalentPortrait(view, ref, order);
    view.imgLeftArrow.visible = view.imgRightArrow.visible = TalentUtil.hasNeighbour(talentId);
    view.viewInfo.setData(talentId, star);
    view.lbStar.text = `x${star}`;
    view.lbNextStar.text = `x${star + 1}`;
    // At the highest star the button and the preview of the next star give way to lbTip.
    view.lbNextStar.visible = view.imgNum.visible = view.btnFurther.visible = !!next;
    view.lbTip.visible = !next;
    const [texts, nextTexts] = [linesOf(now), next ? linesOf(next) : []];
    // Rows are matched by index, which works because linesOf returns the same attributes in the
    // same order for both stars. The left text might end in "12-30" while the right one is
    // "15-36". At the highest star the right column is empty.
    const rows = texts.map(([label, value], index) => [`${label}:${value}`, nextTexts[index]?.[1] ?? ''] as const);
    GameUtil.setList(view.listDesc, rows, TalentStarPreviewItem);
    // Takes the first item of the price. The default turns a missing item into null, so the cost
    // of a talent shown before isn't kept.
    [this.cost = null] = ItemUtils.design2itemList(talent.levelCost);
    this.showCost();
  }

  private showCost() {
    const { cost } = this;
    // Item changes can arrive while the talent shown has no cost, so this has to be tested here as
    // well.
    if (!cost) return;
    const { uiItem, labNum } = this.view;
    const owned = ItemUtils.getResItemNum(cost.itemRefId);
    uiItem.setData(cost);
    // The colour is chosen by the exact numbers and not by the shortened texts. With a price of
    // 30, owning 29 gives SHORT and owning 30 gives ENOUGH.
    const held = HtmlUtil.color(MathUtil.brief(owned), owned >= cost.count ? ENOUGH : SHORT);
    labNum.html = StringUtil.format(Lang.Lang.l17, held, MathUtil.brief(cost.count));
  }

  private starUp(click: PointerEvent) {
    const { cost, talentId } = this;
    // If the player has too little, the check deals with the click and no request is sent.
    if (!cost || !ItemUtils.checkAndShowConsumeEnoughWithLog([cost], click)) return;
    // Nothing is redrawn here. The TalentStarUp reaction refreshes the screen, so the new star
    // appears after the server's reply.
    TalentProxy.re.sendTalentStarUp(talentId);
  }
}

/** Returns the labels and values of the attributes that a talent gets from their stars. */
function linesOf(row: TalentStarRef | null | undefined): [label: string, value: string][] {
  // A missing row is passed on as undefined, so the result still has five lines and the pairing in
  // refresh holds.
  const values = FightAttributionVO.parseByArr(row?.effect);
  const value = (type: number) => values.getFightAttrValue(type);
  // Life and attack appear twice: as a range from the minimum and maximum, and as a share, for
  // which the minimum attribute alone is read.
  const percent = (type: number) => values.getAttrVOByType(type).tenThousandString();
  return [
    [Lang.p404, `${value(operate)}`],
    [Lang.p406, `${value(minHp)}-${value(maxHp)}`],
    [Lang.p405, `${value(minAtk)}-${value(maxAtk)}`],
    [Lang.p880, percent(minHp)],
    [Lang.p879, percent(minAtk)],
  ];
}
