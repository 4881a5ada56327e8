/** Dialog about an item: what it is for, how many the player has, buttons to use or sell it, and where to get more. */
import type { ItemRef } from '../../../core/config/ItemRefMgr';
import { eEFFECT_TYPE } from '../../../core/defs/eEFFECT_TYPE';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_SHOW_SALE_TYPE } from '../../../core/defs/eITEM_SHOW_SALE_TYPE';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { eUSE_TYPE } from '../../../core/defs/eUSE_TYPE';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ItemInfoDialogUI } from '../../../gen/ui/ui/item/ItemInfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemComposeRefMgr } from '../../../model/item/ItemComposeRefMgr';
import { ItemConstant } from '../../../model/item/ItemConstant';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { incomePerMinute } from '../../../model/player/incomePerMinute';
import { SoulmateItemStageRefMgr } from '../../../model/soulmate/config/SoulmateItemStageRefMgr';
import { SoulmateStageRefMgr } from '../../../model/soulmate/config/SoulmateStageRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { CountField } from '../common/component/CountField';
import { growWith } from '../common/component/growWith';
import { ItemFucitem1, type StageSource } from './item/ItemFucitem1';
import { readSource, type Source } from './item/sourceRow';
import { sell, useItem } from './itemActions';

declare global {
  interface ScreenArgs {
    /** The buttons to use or sell the item appear only if both `operates` and `showsSources` are true. */
    ItemInfoDialog: [item: ItemVO, operates?: boolean, showsSources?: boolean, source?: unknown];
  }
}

/** Height of a list entry for a source of the item, in layout pixels. */
const ROW = 70;
/** Maximum number of item sources that are visible without scrolling. */
const MOST_ROWS = 5;

/** If an item has one of these effects, players can use several at once, and the dialog shows a number field. */
const countedEffects: readonly eEFFECT_TYPE[] = [
  eEFFECT_TYPE.hourMake,
  eEFFECT_TYPE.treasure,
  eEFFECT_TYPE.IndustryRecruitment,
  eEFFECT_TYPE.guildExp,
  eEFFECT_TYPE.PayCard,
  eEFFECT_TYPE.PayCard1,
];
/** How many minutes of shop income an item is worth. */
const minutesOf: Record<number, number> = {
  [eItem.SILVER_SURFACE]: ItemConstant.ITEM_RATIO_200011,
  [eItem.GOLD_SURFACE]: ItemConstant.ITEM_RATIO_200012,
};

export class ItemInfoDialog extends BaseMediator<ItemInfoDialogUI> {
  static override readonly NAME = 'ItemInfoDialog';
  override readonly layout = ItemInfoDialogUI;

  private sources: readonly (Source | StageSource)[] = [];
  private owned = 0;
  private counter!: CountField;

  private get item() {
    return this.getArgs<'ItemInfoDialog'>()[0];
  }

  override onInitUI() {
    const { btnUse, btnDecompose, btnCompose, boxParts } = this.view;
    const range = () => ({ least: 1, most: this.owned });
    this.counter = new CountField(this.view, range, (count) => this.showMoney(count));
    btnUse.on(NodeEvent.Tap, this, this.onUse);
    btnDecompose.on(NodeEvent.Tap, this, (click: PointerEvent) => sell(this.item, click));
    btnCompose.on(NodeEvent.Tap, this, this.onCompose);
    growWith(this.view, boxParts);
    this.owned = ItemUtils.getResItemNum(this.item.itemRefId);
    void this.show();
  }

  /** Called when the player taps another item while this dialog is open. Shows that item instead. */
  override onReopen() {
    this.owned = ItemUtils.getResItemNum(this.item.itemRefId);
    void this.show();
  }

  /** Closes the dialog when the last one of the items is gone. */
  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => {
      const before = this.owned;
      this.owned = ItemUtils.getResItemNum(this.item.itemRefId);
      if (before > 0 && this.owned <= 0) this.destroy();
      else void this.show(this.counter.count);
    },
  };

  private async show(count = 1) {
    const { item } = this;
    const sources = await sourcesOf(item);
    // The dialog may be closed by now, or show another item.
    if (this._isClose || this.item !== item) return;
    this.sources = sources;
    this.draw(count);
  }

  private draw(count: number) {
    const { uiItem, lblName, lblNum, lblDesc, imgNum, boxItemMoney } = this.view;
    const [item, operates] = this.getArgs<'ItemInfoDialog'>();
    const effect = item.getItemConfig()?.effectType as eEFFECT_TYPE;
    uiItem.showTipsEnable = false;
    uiItem.setData(item);
    uiItem.setLabNum('');
    lblName.text = item.itemName;
    lblName.color = item.orderColor;
    lblNum.text = `${Lang.p492}: ${MathUtil.brief(this.owned)}`;
    lblDesc.text = item.itemDesc;
    imgNum.visible = !!operates && countedEffects.includes(effect);
    boxItemMoney.visible = effect === eEFFECT_TYPE.hourMake;
    this.drawSources();
    this.drawButtons();
    this.counter.show(count);
  }

  private drawSources() {
    const { boxChannel, listChannel } = this.view;
    const [item, , showsSources, from] = this.getArgs<'ItemInfoDialog'>();
    const { length } = this.sources;
    boxChannel.visible = !!showsSources && length > 0;
    listChannel.height = Math.min(length, MOST_ROWS) * ROW - listChannel.spaceY;
    GameUtil.setList(listChannel, this.sources, ItemFucitem1);
    listChannel.renderHandler = (row: ItemFucitem1, index: number) => {
      row.itemVO = item;
      row.setData(this.sources[index], typeof from === 'string' ? from : undefined);
    };
    listChannel.refresh();
  }

  private drawButtons() {
    const { boxBtn, btnUse, btnDecompose, btnCompose } = this.view;
    const [item, operates, showsSources] = this.getArgs<'ItemInfoDialog'>();
    const row = item.getItemConfig();
    const canAct = !!row && !!operates && !!showsSources;
    btnUse.visible = canAct && (row.useType === eUSE_TYPE.directUse || row.useType === eUSE_TYPE.getItemUse);
    btnDecompose.visible = canAct && row.saleType !== eITEM_SHOW_SALE_TYPE.notSell;
    btnDecompose.label = row?.saleType === eITEM_SHOW_SALE_TYPE.direct ? Lang.p493 : Lang.p494;
    btnCompose.visible = !!row && (row.type === eITEM_TYPE.talentFragment ? isSpare(row) : canAct && canCompose(row));
    boxBtn.visible = btnUse.visible || btnDecompose.visible || btnCompose.visible;
  }

  private showMoney(count: number) {
    const minutes = minutesOf[this.item.itemRefId] ?? 0;
    this.view.labMoneyNum.text = MathUtil.brief(minutes * incomePerMinute() * count);
  }

  private onUse(click: PointerEvent) {
    if (useItem(this.item, this.counter.count, click)) this.destroy();
  }

  private onCompose(click: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.bagFormationDecompose, click)) return;
    const row = this.item.getItemConfig();
    const recipe = row && ItemProxy.re.getItemComposeRef(row);
    if (recipe) ViewMgr.it.pushFrom(click.target, 'ItemComposeDialog', [recipe]);
  }
}

/** Returns where to get an item: outfit contests that give it, or links to features if no contest gives it. */
async function sourcesOf(item: ItemVO): Promise<readonly (Source | StageSource)[]> {
  const drop = SoulmateItemStageRefMgr.it.getSoulmateItemStageRef(item.itemRefId);
  if (!drop) return SdkUtils.hideRecharge ? [] : knownWays(item);
  try {
    await SoulmateProxy.re.sendSoulmateStageItemStage(item.itemRefId);
  } catch {
    // The player has seen an error message. The dialog shows the item, but not where to get it.
    return [];
  }
  const ids = drop.stageRefIds[0] === 0 ? SoulmateStageRefMgr.it.getRefIds() : drop.stageRefIds;
  return SoulmateProxy.re.getSoulmateInfoStageItemIdInfos(ids);
}

/** Returns links to the features that give the item. Leaves out ids that aren't in the data table of links. */
const knownWays = (item: ItemVO) =>
  (item.getItemConfig()?.obtainMethod ?? []).filter((source) => readSource(source).row);

/**
 * Returns true if the player no longer needs this item to upgrade a talent (staff member), but can combine it into
 * another item.
 */
function isSpare({ refId, itemComposeRefId }: ItemRef) {
  const talent = itemComposeRefId ? TalentRefMgr.it.getCostTalentRef(refId) : null;
  return (
    !!talent &&
    TalentProxy.re.isTalendMaxStar(talent.talentId) &&
    !!ItemComposeRefMgr.it.getItemComposeRef(itemComposeRefId)
  );
}

const canCompose = (row: ItemRef) => row.refId !== eItem.ZC_ONE && ItemProxy.re.isItemCanCompose(row);
