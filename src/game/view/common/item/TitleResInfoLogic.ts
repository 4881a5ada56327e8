/** Fills an item counter at the top of a screen, and handles taps on it. */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { eUSE_TYPE } from '../../../../core/defs/eUSE_TYPE';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { MathUtil } from '../../../../core/util/MathUtil';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { EventCenter } from '../../../../framework/EventCenter';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import type { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { CommonLabelEffectScript } from '../script/CommonLabelEffectScript';
import { CommonAlertPurLogic } from './CommonAlertPurLogic';
import { limitOf } from './itemLimits';

interface Counter extends Node {
  imgItem: Image;
  lbCount: Label;
  btnAdd?: Node;
}

/** Handles a tap on a counter. Returns false if the tap has opened nothing. */
type Action = (item: ItemVO, event: PointerEvent, counter: Counter) => unknown;

const TALENT_DIALOG = 'TalentBattleInfoDialog';
/** Items whose counter has a "+" button. The screen that contains the counter handles taps on this button. */
const withButton: readonly number[] = [eItem.AUDITION_NUM, eItem.BUILDING_STAR_TI_LI];

/**
 * The event target is bound to the view before the view opens. The returned action yields
 * undefined, so `onClick` treats the tap as handled.
 */
const recharge =
  (fnId: eFnId): Action =>
  (_, event) => {
    BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(event.target));
    UIHelper.showRechargeDiamondView(fnId);
  };

/**
 * An entry here wins over the fallbacks in `onClick`, so an item that can be composed still uses
 * its own action if it is listed.
 */
const actions: Record<number, Action> = {
  [eItem.DOLLAR]: () => ViewMgr.it.pushByName('MakeMoneyView'),
  [eItem.HOUSE_CONTRACT]: (item, event) => CommonAlertPurLogic.onClickAdd(item.itemRefId, event),
  [eItem.DIAMONDS]: recharge(eFnId.diamondsRecharge),
  [eItem.SOUL_JADE]: recharge(eFnId.SoulJadeRecharge),
  [eItem.WISH_CARD]: (item) => UIHelper.showItemGetWay(item),
  // The empty function is needed: without an entry, `onClick` would fall back to `compose` or
  // `showSources`. Its result is undefined, not false, so the notification after the action is
  // still sent.
  [eItem.AUDITION_NUM]: () => {},
  [eItem.BUILDING_STAR_TI_LI]: () => {},
};

export class TitleResInfoLogic {
  /** Layout pixels that each counter needs at the top of a screen. */
  static readonly ITEM_WIDTH = 190;

  private item = new ItemVO();
  private counter: Counter | null = null;

  get refId(): number {
    return this.item.itemRefId;
  }

  /**
   * Runs for a new item and again whenever the count of the current one changes, so it has to
   * rebuild everything the counter shows. An id of 0 or a destroyed counter leaves the old state
   * untouched.
   */
  setData(refId: number, counter: Counter) {
    if (!refId || counter.destroyed) return;
    // Must be read before `this.item` is replaced, because the getter `refId` takes its value from
    // that field.
    const isSame = refId === this.refId;
    this.counter = counter;
    counter.on(NodeEvent.Tap, this, this.onClick);
    this.item = new ItemVO(refId);
    this.item.count = this.item.getBagCount();
    const { imgItem, lbCount, btnAdd } = counter;
    imgItem.skin = this.item.getItemIcon();
    lbCount.text = this.countText();
    if (btnAdd) btnAdd.visible = withButton.includes(refId);
    // Overrides the visibility that `TitleResInfoItem` has just set. While the counter is hidden,
    // that class also skips its updates.
    if (refId === eItem.DIAMONDS) counter.visible = !SdkUtils.hideRecharge;
    const effect = lbCount.getComponent(CommonLabelEffectScript);
    // Runs before `updateNumber`, and only for a different item. For the same item the effect is
    // left as it is, so the label can count up from 10 to 110, for example.
    if (!isSame) effect?.forget();
    effect?.updateNumber(this.item.count);
  }

  private countText(): string {
    // Only undefined means "no limit". A count of 3 with limit 5 gives "3/5", and the count may
    // exceed the limit, as in "10/5". Counts with a limit aren't shortened.
    const limit = limitOf(this.refId);
    return limit === undefined ? MathUtil.brief(this.item.count) : `${this.item.count}/${limit}`;
  }

  onClick(event: PointerEvent) {
    if (!this.counter) return;
    EffectHelper.showClickEffect();
    event.stopPropagation();
    const action = actions[this.refId] ?? (isCompound(this.item) ? compose : showSources);
    // Compares with false exactly, because most actions return nothing and still count as handled.
    if (action(this.item, event, this.counter) !== false) EventCenter.eventAll(NotifyName.BUILDING_DETAILS_CLEAR_SHAKE);
  }

  /**
   * Detaches the listeners from the counter. The item stays, so `refId` keeps its last value.
   */
  clear() {
    this.counter?.offAllCaller(this);
    this.counter = null;
  }
}

function isCompound(item: ItemVO) {
  // An item without a configuration counts as not compound, and a tap then shows its sources.
  return item.getItemConfig()?.useType === eUSE_TYPE.compose;
}

function compose(item: ItemVO, event: PointerEvent) {
  // While the feature is locked, false tells `onClick` not to send its notification.
  if (!OpenMgr.checkTipsOpen(eFnId.bagFormationDecompose, event)) return false;
  const recipe = ItemProxy.re.getItemComposeRef({ refId: item.itemRefId });
  if (recipe) ViewMgr.it.pushByName('ItemComposeDialog', [recipe]);
  return true;
}

function showSources(item: ItemVO, event: PointerEvent, counter: Counter) {
  const dialog = AppFacade.it.retrieveMediator<BaseMediator>(TALENT_DIALOG)?.view;
  // The dialog's name is passed on only if this counter lies inside that dialog. An open dialog
  // elsewhere makes no difference.
  const isThere = !!dialog && UIHelper.checkParent(counter, dialog);
  BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
  UIHelper.showItemGetWay(item, isThere ? TALENT_DIALOG : '');
}
