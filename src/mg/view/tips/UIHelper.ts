/**
 * Functions that all features use for the interface: short messages, questions, rewards, common dialogs and animations.
 */
import { ResultCodeRefMgr } from '../../../core/config/ResultCodeRefMgr';
import { REQ } from '../../../core/defs/classes';
import { eFnId } from '../../../core/defs/eFnId';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { type Long, longToNumber } from '../../../core/util/longToNumber';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import {
  type Callback,
  Image,
  Label,
  type Node,
  NodeEvent,
  type PointerEvent,
  runCallback,
  Tab,
} from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { callByName } from '../../../framework/callByName';
import type { ScreenName } from '../../../gen/screens';
import type { ArgsOf, Opening } from '../common/screenArgs';
import { TabArgs } from '../common/TabArgs';
import { ViewMgr } from '../common/ViewMgr';
import { type AlertFields, toAlertArgs } from './alertArgs';
import { CommonAlertDialog } from './CommonAlertDialog';
import { CommonAlertTopDialog } from './CommonAlertTopDialog';
import { CommonHelpDialog2 } from './CommonHelpDialog2';
import { CommonTimerAlertDialog } from './CommonTimerAlertDialog';
import { setListSize } from './listSizes';
import * as motions from './motions';
import { excludedClothes, OVER_USE_ITEM_REFID, type Reward, type RewardOrigin, showReward } from './rewards';
import { TipsManager } from './TipsManager';
import { registerTabEvent } from './tabEvents';
import { addMonthCardUnlockItem, addVipUnlockItem } from './unlockHints';

/** Data of an item that a short message shows. */
interface TipItem {
  itemRefId: number;
  count: Long;
  itemName: string;
  getItemIcon(): string;
}

type Click = PointerEvent | null;

export class UIHelper {
  // ---- short messages

  /** Shows a text, or the text for a result code of the server. `values` replace the placeholders in the text. */
  static showTips(value: unknown, kind?: unknown, ...values: unknown[]) {
    const text = typeof value === 'number' ? resultText(value) : value;
    if (typeof text !== 'string' || !text) return;
    const full = StringUtil.format(text, ...values);
    if (full === Lang.p160) callByName('ItemUtils', 'moneyNotEnough');
    TipsManager.it.showTextTips(full, kind);
  }

  static showTopTips(text: string | null | undefined, kind?: unknown, ...values: unknown[]) {
    if (text) TipsManager.it.showTextTopTips(StringUtil.format(text, ...values), kind);
  }

  static showMoneyTips(text: string | null | undefined, kind?: unknown, ...values: unknown[]) {
    if (text) TipsManager.it.showTextMoneyTips(StringUtil.format(text, ...values), kind);
  }

  static showRechargeTips(text: unknown) {
    UIHelper.showTips(text);
  }

  /** Shows an item and its count. `sign` tells whether the player has got it or lost it. */
  static showTipsReward(itemRefId: number, count: Long, sign = '+') {
    const ItemVO = REQ('ItemVO') as (new (itemRefId: number, count: number) => TipItem) | undefined;
    if (ItemVO) showItemTip(new ItemVO(itemRefId, longToNumber(count)), sign);
  }

  static showTipsItemReward(item: TipItem, sign = '+') {
    showItemTip(item, sign);
  }

  static showTipsItemRewards(items: readonly TipItem[] | null | undefined, sign = '+') {
    for (const item of items ?? []) showItemTip(item, sign);
  }

  /** Tells the player that today's fortune from the fortune teller has given them an extra reward. */
  static showBlessLottery(html: string | null | undefined) {
    if (!html) return;
    const image = new Image('ui/common/qfys_img_07.png');
    const label = Object.assign(new Label(), { color: '#d67f7f', font: 'fz', fontSize: 24 }).pos(85, 30);
    ToolHtmlText.setHtml(label, html);
    image.addChild(label);
    TipsManager.it.showImgTips(image);
    image.top = 200;
  }

  // ---- dialogs with a message or question

  /** Opens a dialog with a question. If `top` is true, it can open above another question. */
  static showGameTipsDialog(fields: AlertFields, top = false) {
    ViewMgr.it.push(top ? CommonAlertTopDialog : CommonAlertDialog, toAlertArgs(fields));
  }

  /** Shows a message that the player must read: all buttons run `goOn`, and a tap beside the dialog does nothing. */
  static showWayOn(fields: AlertFields, goOn: Callback) {
    const answers = { confirmCallback: goOn, cancelCallback: goOn, isCloseOnSide: false };
    // If a question is already open, the message needs a second dialog, because an open dialog can't change its text.
    const isAsking = !!ViewMgr.it.getMediator(CommonAlertDialog.NAME);
    UIHelper.showGameTipsDialog({ isSingleBtn: true, ...fields, ...answers }, isAsking);
  }

  static showConfirmView(
    content: string,
    confirmCallback?: Callback | null,
    cancelCallback?: Callback | null,
    from?: string | null,
    ext?: readonly string[] | null,
    confirmTitle?: string,
    cancelTitle?: string,
  ) {
    if (from === NotifyName.DIAMOND_BUY && !meansToPay('question')) return;
    const fields = { content, confirmCallback, cancelCallback, from, ext, confirmTitle, cancelTitle };
    UIHelper.showGameTipsDialog(fields);
  }

  static showCommonTipsView(
    content: string,
    callback?: Callback | null,
    from?: string | null,
    ext?: readonly string[] | null,
  ) {
    const callbacks = { confirmCallback: callback, cancelCallback: callback };
    UIHelper.showGameTipsDialog({ content, ...callbacks, from, ext, isSingleBtn: true });
  }

  static showCommonConfirmViewWithTimer(
    content: string,
    confirm: Callback | null,
    seconds: number,
    cancel: Callback | null = null,
  ) {
    ViewMgr.it.push(CommonTimerAlertDialog, [content, confirm, cancel, '', '', seconds]);
  }

  // ---- dialogs that show rewards

  static readonly OVER_USE_ITEM_REFID = OVER_USE_ITEM_REFID;
  static readonly excludedClothes = excludedClothes;

  /**
   * Shows a reward, and then runs `closeHandler`. Removes the items listed in `OVER_USE_ITEM_REFID` from `items`,
   * because players never see them.
   */
  static showRewardView(
    items: Reward[],
    closeHandler: Callback | null = null,
    from: RewardOrigin | null = null,
    sort = true,
    extraText?: string,
    clothesViaQueue = true,
    viaQueue = false,
  ) {
    showReward(items, { closeHandler, from, sort, extraText, clothesViaQueue, viaQueue });
  }

  /** Drops clothes that wait for the next reward dialog. Runs at logout. */
  static clearRewards() {
    excludedClothes.length = 0;
  }

  static showExtraRewardView(
    items: Reward[],
    extraTitle: string,
    extraItems: Reward[],
    ok: Callback | null,
    text: string,
    isDesc = false,
    vipExpText?: string,
  ) {
    open('ItemRewardExtraDialog', [items, ok, extraItems, extraTitle, text, isDesc, vipExpText]);
  }

  static showRewardPreView(items: readonly Reward[], caption?: string) {
    if (caption) open('ItemPreviewDialog', [items, caption]);
    else open('ItemPreviewCheckDialog', [items]);
  }

  // ---- common dialogs

  /** Opens the dialog that tells where the player can get an item. It has no buttons to use the item. */
  static showItemGetWay(item: ScreenArgs['ItemInfoDialog'][0], from?: unknown) {
    open('ItemInfoDialog', [item, false, true, from]);
  }

  /** Opens the top-up screen, except while an app store reviews the game, because nothing may be sold then. */
  static showRechargeDiamondView(fnId?: number) {
    if (callByName('SdkUtils', 'hideRecharge') || !meansToPay('money')) return;
    const hasJade = callByName('OpenMgr', 'checkOpenId', eFnId.SoulJadeRecharge);
    const data = fnId || (hasJade ? eFnId.SoulJadeRecharge : eFnId.diamondsRecharge);
    open('RechargeDiamondView', TabArgs.create({ data }));
  }

  /** Opens the dialog with the rules of a feature. `id` is a value of `eSysType`. */
  static showSysDescView(id: number, text = '', title = '') {
    open('CommonHelpDialog', [id, text, title, false]);
  }

  /**
   * Opens a dialog with a text that is available before the login, such as an agreement. `id` is a value of `eSysType`.
   */
  static showPreDescView(id: number, text = '', title = '', keepUnderscores = false) {
    open('CommonHelpDialog', [id, text, title, true, keepUnderscores]);
  }

  static showDescView(title = '', text = '') {
    ViewMgr.it.push(CommonHelpDialog2, [title, text]);
  }

  static commonBuySelectDialog(itemId: number, addItemId: number, event?: Click) {
    openBound('CommonBuySelectDialog', [addItemId, itemId], event);
  }

  static commonBuySelectAdDialog(itemId: number, addItemId: number, event?: Click) {
    openBound('CommonBuySelectAdDialog', [addItemId, itemId], event);
  }

  static showPlayerTitle(titleId: number, event?: Click) {
    const row = callByName('DesignationRefMgr', 'getDesignationRefById', titleId);
    if (row) openBound('PlayerTitleDetailView', row, event?.target ? event : null);
  }

  static showSoulmateMeetConfirmDialog(cost: ScreenArgs['SoulmateMeetConfirmDialog'][0], confirm: Callback | null) {
    open('SoulmateMeetConfirmDialog', [cost, confirm]);
  }

  static showBuyPackConfirmView(...args: [text: string, cost: string, confirm: Callback | null]) {
    if (meansToPay('question')) open('CommonBuyPackConfirmDialog', args);
  }

  static showCustomDialog(...args: ScreenArgs['CommonCustomDialog']) {
    open('CommonCustomDialog', args);
  }

  // ---- tabs, lists and other controls

  static readonly registerTabEvent = registerTabEvent;
  static readonly setListSize = setListSize;
  static readonly addVipUnlockItem = addVipUnlockItem;
  static readonly addMonthCardUnlockItem = addMonthCardUnlockItem;

  static registerComponent(_node: Node) {}

  static bindClick(node: Node, callback: Callback) {
    node.on(NodeEvent.Tap, node, (event: PointerEvent) => runCallback(callback, event));
  }

  /** Returns true if `ancestor` contains the node, at any depth. */
  static checkParent(node: Node | null | undefined, ancestor: Node): boolean {
    return parentsOf(node).includes(ancestor);
  }

  static checkParentType(node: Node | null | undefined, type: abstract new (...args: any[]) => Node = Tab): boolean {
    return parentsOf(node).some((parent) => parent instanceof type);
  }

  // ---- animations

  static readonly topTobottom = motions.topTobottom;
  static readonly bottomToTop = motions.bottomToTop;
  static readonly rightToLeft = motions.rightToLeft;
  static readonly leftToRight = motions.leftToRight;
  static readonly leftToRightRelative = motions.leftToRightRelative;
  static readonly rightOut = motions.rightOut;
  static readonly leftOut = motions.leftOut;
  static readonly rightIn = motions.rightIn;
  static readonly leftIn = motions.leftIn;
  static readonly playScaleEffect = motions.playScaleEffect;
  static readonly clearScaleEffect = motions.clearScaleEffect;
  static readonly doBlin = motions.doBlin;
}

function resultText(code: number) {
  return ResultCodeRefMgr.it.getResultCodeRefById(code)?.tip ?? `${Lang.p161}-${code}`;
}

function showItemTip(item: TipItem, sign: string) {
  const icon = HtmlTextUtil.imageSize(item.getItemIcon(), 30, 30);
  const name = HtmlTextUtil.color(item.itemName, '#ffface');
  const amount = HtmlTextUtil.color(sign + longToNumber(item.count), sign === '+' ? '#57a74f' : '#ea4d49');
  UIHelper.showTips(`${icon}${name} ${amount}`);
}

function open<Name extends ScreenName>(name: Name, ...opening: Opening<Name>) {
  ViewMgr.it.pushByName(name, ...opening);
}

/** Opens a screen, and logs which tap has opened it. */
function openBound<Name extends ScreenName>(name: Name, args: ArgsOf<Name>, event?: Click) {
  if (event) {
    AppFacade.it.sendNotification(MGNotifyName.SEND_BE_NET_BIND_VIEW_CMD, { target: event.target, views: [name] });
  }
  open(name, args);
}

function parentsOf(node: Node | null | undefined): Node[] {
  const parents: Node[] = [];
  for (let at = node?.parent; at?.parent; at = at.parent) parents.push(at);
  return parents;
}
