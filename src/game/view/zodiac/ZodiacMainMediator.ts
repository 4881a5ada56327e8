/**
 * Screen of the zodiac (生肖守护). Each zodiac sign has a board for each country, which works like a skill tree: the player
 * upgrades its points to strengthen that country's talents (staff members).
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_SHOW_COUNT_TYPE } from '../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { Country } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { hearTaps } from '../../../core/util/listBinding';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import type { PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { ZodiacMainMediatorUI } from '../../../gen/ui/ui/zodiac/ZodiacMainMediatorUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../model/talent/FightUtil';
import { ZodiacMgr, type ZodiacPointRef, type ZodiacRef } from '../../../model/zodiac/ZodiacMgr';
import { ZodiacProxy } from '../../../model/zodiac/ZodiacProxy';
import type { ZodiacVO } from '../../../model/zodiac/ZodiacVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemBox } from '../item/item/ItemBox';
import { ZodiacCountryItem } from './item/ZodiacCountryItem';
import { ZodiacItem } from './item/ZodiacItem';

/**
 * Leads the player from a zodiac sign to a country's board and on to a point, where each choice
 * limits the next. `showSigns` fills `signs` and picks a sign, `showCountries` collects that
 * sign's boards, `chooseCountry` hands one to the board view, and a tap there calls `showPoint`.
 * That method leaves the point, its costs and any missing item in fields, which `raise` reads when
 * the upgrade button is tapped. An index of `NONE` makes the next redraw choose a default, while
 * any other value survives updates from the server.
 */
const [JADE, CORE] = [200125, 200126];
const NONE = -1;
const UP = { skinType: eRpSkinType.upType };
const TOTALS = 'ZodiacAttributeDialog';
const MORE = '#3c8a4a';

export class ZodiacMainMediator extends BaseMediator<ZodiacMainMediatorUI> {
  static override readonly NAME = 'ZodiacMainMediator';
  static override readonly fnId = eFnId.Zodiac;
  override readonly layout = ZodiacMainMediatorUI;

  /**
   * Position in `signs`, not a sign's ID.
   */
  private signIndex = NONE;
  /**
   * Position in `boards`, so it loses its meaning when another sign is selected.
   */
  private countryIndex = NONE;
  private signs: readonly ZodiacRef[] = [];
  private boards: ZodiacVO[] = [];
  /**
   * Stays set when the info box is hidden, until another point is shown.
   */
  private point: ZodiacPointRef | null = null;
  /** First item that the player lacks to upgrade the selected zodiac point, or null if no item is missing. */
  private lacking: ItemVO | null = null;
  /** Ids of the items that the next level of the selected point costs. */
  private costs: readonly number[] = [];

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid214, this.view.btnUp);
  }

  override onInitUI() {
    const { view } = this;
    view.titleName.text = Lang.kk12;
    [view.viewRes1, view.viewRes2, view.viewRes3].forEach((counter, index) => {
      counter.dataSource = [JADE, CORE, eItem.DIAMONDS][index];
    });
    opens(view.btnAttr, TOTALS);
    ClickEffect.onTap(view.btnUp, this, this.raise);
    view.viewBoard.clickCallBack = (row: ZodiacPointRef) => this.showPoint(row);
    view.listSign.itemRender = ZodiacItem;
    view.listSign.renderHandler = (cell: ZodiacItem, index: number) => {
      // Reads `signs` and not the list's own array, so `signs` must be up to date before the list
      // is refreshed.
      cell.dataSource = this.signs[index];
      cell.setSelect(index === this.signIndex);
    };
    hearTaps(view.listSign, (index) => this.chooseSign(index));
    view.listCountry.itemRender = ZodiacCountryItem;
    view.listCountry.renderHandler = (cell: ZodiacCountryItem, index: number) =>
      cell.setData(this.boards[index], index === this.countryIndex);
    hearTaps(view.listCountry, (index) => this.chooseCountry(index));
    view.listCost.itemRender = ItemBox;
    view.listCost.renderHandler = (cell: ItemBox, index: number) => {
      cell.setData(view.listCost.array[index]);
      cell.showCountType = eITEM_SHOW_COUNT_TYPE.consume;
    };
    this.onReopen();
  }

  override onReopen() {
    // Has to come first, because it sets the sign index by which `showCountries` picks the boards.
    this.showSigns();
    this.showCountries();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ZodiacPointLevelUp]: () => this.onReopen(),
    [CmdCode.ItemBc]: (changed) => {
      // Updates the screen only for the two items with which the player pays for upgrades. Other items change often,
      // and each update would deselect the player's point.
      if (changed.includes(JADE) || changed.includes(CORE)) this.onReopen();
    },
    [CmdCode.ZodiacInfo]: () => {
      // Refreshes just the two lists, so the open board and the info box of the selected point
      // stay as they are.
      this.showSigns();
      this.view.listCountry.refresh();
    },
  };

  // ---- zodiac signs

  private isLocked({ refId }: ZodiacRef) {
    // A sign counts as locked as long as there is a hint on how to unlock it.
    return !!ZodiacMgr.it.getZodiacUnLockTips(refId);
  }

  /** Shows all unlocked zodiac signs, and the first locked one. */
  private showSigns() {
    const { listSign } = this.view;
    const all = ZodiacMgr.it.zodiacRefs;
    const locked = all.findIndex((sign) => this.isLocked(sign));
    // If the signs at positions 0 to 3 are unlocked, `locked` is 4 and five signs are shown. If
    // none is locked, `locked` is -1 and the whole list is used.
    this.signs = locked < 0 ? all : all.slice(0, locked + 1);
    if (this.signIndex === NONE) {
      // At first, selects the last unlocked sign: position 3 if the sign at 4 is locked.
      // `Math.max` keeps the index at 0 if even the first sign is locked.
      this.signIndex = Math.max(0, locked < 0 ? all.length - 1 : locked - 1);
      listSign.array = [...this.signs];
      listSign.scrollTo(Math.max(0, this.signIndex - 2));
    } else if (listSign.length !== this.signs.length) listSign.array = [...this.signs];
    else listSign.refresh();
    this.showUnlock();
  }

  private chooseSign(index: number) {
    const sign = this.signs[index];
    // A locked sign can't be selected; its list entry shows the unlock hint by itself. Tapping the
    // current sign again does nothing, which keeps the chosen country and point.
    if (!sign || index === this.signIndex || this.isLocked(sign)) return;
    this.signIndex = index;
    // Makes `showCountries` pick a fitting board for the new sign instead of keeping the old
    // position.
    this.countryIndex = NONE;
    this.view.listSign.refresh();
    this.showUnlock();
    this.showCountries();
  }

  /** Shows how to unlock the next zodiac sign, but only while the last unlocked sign is selected. */
  private showUnlock() {
    const next = this.signs.at(-1);
    const text = next ? ZodiacMgr.it.getZodiacUnLockTips(next.refId) : '';
    const { lbUnlock } = this.view;
    // The last entry is the locked sign, so the last unlocked one is two below the length:
    // position 3 of five. With all signs unlocked the text is empty and the label stays hidden.
    lbUnlock.visible = !!text && this.signIndex === this.signs.length - 2;
    lbUnlock.html = text;
  }

  // ---- boards of the selected zodiac sign

  private showCountries() {
    const sign = this.signs[this.signIndex];
    this.boards = ZodiacMgr.it.zodiacDic.values().filter(({ zodiacId }) => zodiacId === sign?.refId);
    this.view.listCountry.array = [...this.boards];
    const first = this.boards.findIndex(({ isComplete }) => !isComplete);
    // Starts with the first board that isn't complete, or with the first board if all are. Later
    // redraws keep the player's choice.
    this.chooseCountry(this.countryIndex === NONE ? Math.max(0, first) : this.countryIndex);
  }

  private chooseCountry(index: number) {
    // Also covers a sign without boards, where nothing can be selected.
    if (!this.boards[index]) return;
    this.countryIndex = index;
    this.view.listCountry.refresh();
    // The box would still describe a point of the board shown before.
    this.view.boxInfo.visible = false;
    this.view.viewBoard.dataSource = this.boards[index];
  }

  // ---- selected point on the board

  private showPoint(row: ZodiacPointRef) {
    const { view } = this;
    const { refId, pointRefId, name, prePointLevel, effectId } = row;
    // Cleared before the early return below, or a point at its highest level would keep the
    // missing item of the previous point.
    this.lacking = null;
    this.point = row;
    view.boxInfo.visible = true;
    const level = ZodiacMgr.it.getPointLevel(refId, pointRefId);
    // Effects have one row per level. At level 3 these are the rows for 3 and 4, and a missing row
    // for 4 means that the point is at its maximum.
    const [now, next] = [level, level + 1].map((at) => ZodiacMgr.it.getZodiacPointEffectRef(effectId, at));
    view.lbPoint.text = `${name} (Lv.${level})`;
    view.boxUp.visible = !!next;
    view.lbMax.visible = !next;
    view.lbAttr.html = this.attributes(now?.effect, next?.effect);
    if (!next) return;
    // Holds a point ID and the level it must have: "12_3" blocks the upgrade while point 12 is
    // below level 3. An ID of 0 means there is no condition.
    const [before, needed] = prePointLevel.split('_').map(Number);
    const isWaiting = before > 0 && needed > ZodiacMgr.it.getPointLevel(refId, before);
    // The price of an upgrade is in the row of the current level, not in that of the level to be
    // reached.
    const costs = ItemUtils.design2itemList(now?.cost);
    view.listCost.array = costs;
    this.costs = costs.map(({ itemRefId }) => itemRefId);
    view.lbCondition.text = isWaiting ? Lang.c67 + needed : '';
    // The grey look also serves as a flag: `raise` reads it to refuse the upgrade.
    view.btnUp.gray = isWaiting;
    if (!isWaiting) this.lacking = costs.find((cost) => cost.getBagCount() < cost.count) ?? null;
    RPMgr.setIcon(!this.lacking && !isWaiting, view.btnUp, UP, { right: 0, top: 0 });
  }

  /** Returns the attributes that a zodiac point adds now, and how much the next upgrade would add to them. */
  private attributes(
    now: Parameters<typeof FightAttributionVO.parseByArr>[0],
    next: Parameters<typeof FightAttributionVO.parseByArr>[0],
  ) {
    // At the highest level there is no next row, so the current one decides which attributes are
    // listed, and `more` adds nothing.
    const [given, shown] = [now, next ?? now].map((rows) => FightAttributionVO.parseByArr(rows));
    const country = Country[this.boards[this.countryIndex]?.country ?? 0];
    const more = (value: number, unit = '') =>
      next ? `&nbsp;${HtmlUtil.color(StringUtil.format(Lang.y183, `${value}${unit}`), MORE)}` : '';
    // Goes through the next level's attributes, so one that the upgrade would newly add is listed
    // too.
    const lines = shown.getNotEmptyAttributions().filter(({ isFilter }) => !isFilter);
    const texts = lines.map(({ attrRefId, attrNum, tenThousand }) => {
      const name = FightUtil.type2ChineseName(attrRefId);
      // With 100 now and 150 next, the line shows +100 and an increase of 50. Percentages are
      // stored in ten-thousandths: 250 is shown as 2.5%.
      const own = given.getAttrVOByType(attrRefId);
      return attrNum > 0
        ? `${name}+${own.attrNum}${more(attrNum - own.attrNum)}`
        : `${name}+${own.tenThousand / 100}%${more((tenThousand - own.tenThousand) / 100, '%')}`;
    });
    return country + Lang.c66 + texts.join('');
  }

  private raise(click: PointerEvent) {
    const { point, lacking, view } = this;
    if (!point) return;
    // A grey button still receives taps, and answers them with the unmet condition.
    if (view.btnUp.gray) return UIHelper.showTips(view.lbCondition.text);
    if (lacking) {
      ItemUtils.showCustomItemDetailWithLog(lacking, click);
      return UIHelper.showTips(Lang.p806);
    }
    // Ignores the second half of a double tap if it would pay with other items.
    if (!meansToPay(...this.costs)) return;
    // Changes nothing on the screen itself; the `ZodiacPointLevelUp` reaction redraws it.
    ZodiacProxy.re.sendZodiacPointLevelUp(point.refId, point.pointRefId);
  }
}
