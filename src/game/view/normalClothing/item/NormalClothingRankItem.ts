/** List entry with the rewards for a range of ranks in a clothing activity (节气华裳), where players compete for fame. */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { NormalClothingRankItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingRankItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { NormalClothingActivityVO } from '../../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import type { NormalClothingRankRef } from '../../../../model/normalClothing/normalClothingTables';
import { listGoods } from '../../item/item/listGoods';

/**
 * Shows a range of ranks with its rewards, and lets the player claim them if their own rank lies
 * in it. The entry grows with the number of rewards, and `NormalClothingRankDialog` reads the
 * resulting height to place the next one. `setData` keeps the activity for `claim`, which checks
 * the time again before it sends the request.
 */
const COLUMNS = 5;
const LINE = 124;
/**
 * Height of the entry with one line of rewards.
 */
const HEIGHT = 206;

const placeText = (place: number) => Lang.p194 + place + Lang.p195;

export class NormalClothingRankItem extends NormalClothingRankItemUI {
  override $varName = 'NormalClothingRankItem';
  private state!: NormalClothingActivityVO;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: NormalClothingRankRef, state: NormalClothingActivityVO, place: number) {
    this.state = state;
    const { rank1, rank2, reward } = row;
    const items = ItemUtils.design2itemList(reward);
    // At least one line, so an entry without rewards keeps its normal height. With 7 rewards there
    // are 2 lines: the entry is 206 + 124 = 330 high and the list 248.
    const lines = Math.max(1, Math.ceil(items.length / COLUMNS));
    const isHers = rank1 <= place && place <= rank2;
    this.height = HEIGHT + (lines - 1) * LINE;
    this.list.height = lines * LINE;
    this.imgBg.skin = isHers ? 'ui/common/row_on.png' : 'ui/common/row.png';
    // Hidden here for ordinary ranks; `NormalClothingRankTopItem` shows it after this method has
    // run.
    this.imgTitle.visible = false;
    this.lbPlace.text = rank1 === rank2 ? placeText(rank1) : `${placeText(rank1)} - ${placeText(rank2)}`;
    listGoods(this.list, items);
    this.btnTake.visible = isHers && state.hasRankRewardRp();
    this.lbNote.visible = TimerUtils.serverTime < (state.info?.endTime ?? 0);
    RPMgr.setIcon(this.btnTake.visible, this.btnTake);
  }

  private claim() {
    const { info, activityId } = this.state;
    // `closeTime` is checked here, not `endTime`, so a claim after the competition still goes
    // through, up to and including the closing second.
    if (!info?.isOpen || info.closeTime < TimerUtils.serverTime) return UIHelper.showTips(Lang.p510);
    void NormalClothingProxy.re.requestNormalClothingTakeRankReward(activityId);
  }
}
