/** Screen where players buy packs of items during a cross-server contest (跨服冲榜), with a tab for each type of pack. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Handler } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { KFChallengeRankShopViewUI } from '../../../gen/ui/ui/kfChallengeRank/KFChallengeRankShopViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import type {
  KfGuildRankActivityConfigRef,
  KfRankActivityConfigRef,
  KfRankActivityGiftRef,
} from '../../../model/kfRankActivity/kfRankActivityTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { KFChallengeRankShopItem } from './item/KFChallengeRankShopItem';

/**
 * Offers the packs of one contest, with the packs of each type on their own tab. `onInitUI` finds
 * the contest, shows the packs that the proxy already has and then requests the list of packs;
 * news from the server comes in through `reactions`. `updateListLabel` rebuilds tabs and packs,
 * `update` only the packs of the selected tab. A tab is tied to its type only by position, so both
 * must come from the same `_giftTypeNameMap`. The guild version swaps the source of packs, the
 * request, the reactions and the cells.
 */
type Args = readonly [activityId: string, config?: KfRankActivityConfigRef | KfGuildRankActivityConfigRef];

declare global {
  interface ScreenArgs {
    KFChallengeRankShopView: Args;
  }
}

export class KFChallengeRankShopView extends BaseActivityMediator<KFChallengeRankShopViewUI> {
  static override readonly NAME: string = 'KFChallengeRankShopView';
  static override readonly fnId = eFnId.kfChallengeRank;
  override readonly layout = KFChallengeRankShopViewUI;
  override readonly opensAnew = true;

  protected vo!: DynamicActivityVO;
  /** Names of the tabs, by the type of the packs on them. */
  protected readonly _giftTypeNameMap = new Map<number, string>();
  protected readonly cellClass: new () => KFChallengeRankShopItem = KFChallengeRankShopItem;

  override getActivityType() {
    return CmdEnumActivityType.kfRankActivity;
  }

  override getActivityId() {
    return this.getArgs<'KFChallengeRankShopView'>()?.[0] ?? '';
  }

  /**
   * Can be undefined, as the config is optional. Its users then fall back to the id 0.
   */
  protected get ref() {
    return this.getArgs<'KFChallengeRankShopView'>()[1];
  }

  override onInitUI() {
    const vo = DynamicActivityProxy.re.getActivityVOById(this.getActivityId());
    if (!vo) {
      // Leaves `vo` unset, which is why `handleNotification` checks it.
      this.destroy();
      return;
    }
    this.vo = vo;
    const { viewRes, tab, list } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    tab.selectHandler = Handler.build(this, this.update);
    list.itemRender = this.cellClass;
    // Looks the pack up in `list.array` when the cell is drawn, not in a list captured here,
    // because `update` puts in a new array each time.
    list.renderHandler = (cell: KFChallengeRankShopItem, index: number) =>
      cell.setData(vo.activityId, list.array[index], index, this.ref?.refId ?? 0);
    this.updateListLabel();
    this.sendData();
    const textOf = (left: number) => Lang.y173 + TimerUtils.leftTime4(left, `d${Lang.p71} hh:mm:ss`);
    // At the end the packs are drawn again too, so that the cells can reflect that the contest is
    // over.
    const ended = () => {
      this.view.lbTime.text = Lang.p510;
      this.update();
    };
    countDown(this.view.lbTime, () => vo.endTime, ended, textOf);
  }

  /** Updates the names of the tabs, then the packs. Keeps the selected tab. */
  protected updateListLabel() {
    const { tab } = this.view;
    this.refreshTypeNameMap();
    // Read before the labels are replaced and put back afterwards, so that a reply from the server
    // doesn't throw the player onto another tab. Without a selection the index is -1, which
    // becomes 0, the first tab.
    const selected = Math.max(0, tab.selectedIndex);
    tab.labels = [...this._giftTypeNameMap.values()].join(',');
    tab.selectedIndex = selected;
    this.update();
  }

  protected update() {
    this.view.list.array = this.getListContentByIndex(Math.max(0, this.view.tab.selectedIndex));
  }

  /**
   * A map keeps the order in which keys were added, so tabs appear in the order in which their
   * types first occur, and the first name of a type wins. Packs of the types 2, 1, 2 give the keys
   * 2, 1, so the tab with index 1 shows type 1.
   */
  private refreshTypeNameMap() {
    this._giftTypeNameMap.clear();
    for (const { type, typename } of this.gifts)
      if (!this._giftTypeNameMap.has(type)) this._giftTypeNameMap.set(type, typename);
  }

  private getListContentByIndex(index: number) {
    const type = [...this._giftTypeNameMap.keys()][index];
    // An index without a tab gives an undefined type, which no pack matches, so the list is empty.
    // `filter` returns a new array, so sorting it leaves the proxy's own order alone.
    return this.gifts.filter((gift) => gift.type === type).sort((a, b) => a.refId - b.refId);
  }

  // ---- overridden for contests between guilds

  protected override readonly reactions: Reactions = {
    // Only this reply rebuilds the tabs as well. The others below change no types, so drawing the
    // packs again is enough.
    [CmdCode.KfRankActivityGiftList]: () => this.updateListLabel(),
    ...onAny([CmdCode.KfRankActivityGiftBuy, CmdCode.KfRankActivityGiftChargeBc, CmdCode.ProductInfo], () =>
      this.update(),
    ),
  };

  /**
   * The reactions reach `this.vo` through `gifts`, and would fail on a message that arrives before
   * the contest is found or when there is none.
   */
  override handleNotification(notification: Notification) {
    if (this.vo) super.handleNotification(notification);
  }

  protected get gifts(): readonly KfRankActivityGiftRef[] {
    return KFChallengeRankProxy.re.getGiftRef(this.vo);
  }

  protected sendData() {
    void KFChallengeRankProxy.re.sendRankActivityGiftList(this.vo.activityId, this.ref?.refId ?? 0);
  }
}
