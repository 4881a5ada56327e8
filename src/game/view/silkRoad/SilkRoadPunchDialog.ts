/** Dialog with last week's three best traders on the silk road, and the player's own rank and reward. */
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import type { CmdRankInfoVO } from '../../../gen/proto/rank_pb';
import { SilkRoadPunchDialogUI } from '../../../gen/ui/ui/silkRoad/SilkRoadPunchDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { isWithin } from '../../../model/silkRoad/bands';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { listGoods } from '../item/item/listGoods';

/**
 * Fills the dialog once, from the ranks that `SilkRoadProxy` holds when it opens. The three places
 * and the player's own line search the same list, the places by rank and the own line by player
 * id. The player's rank then selects the reward, which decides both the list of goods and the
 * closing text.
 */
export class SilkRoadPunchDialog extends BaseMediator<SilkRoadPunchDialogUI> {
  static override readonly NAME = 'SilkRoadPunchDialog';
  override readonly layout = SilkRoadPunchDialogUI;

  override onInitUI() {
    const { view } = this;
    const tips = SilkRoadProxy.re.getLastRankTips();
    const steps = [
      { box: view.boxPlace1, head: view.head1, name: view.lbName1, score: view.lbScore1 },
      { box: view.boxPlace2, head: view.head2, name: view.lbName2, score: view.lbScore2 },
      { box: view.boxPlace3, head: view.head3, name: view.lbName3, score: view.lbScore3 },
    ];
    steps.forEach(({ box, head, name, score }, index) => {
      // Searches by rank, so the order of the list does not matter. If rank 2 is missing, only the
      // second place is hidden.
      const info = tips.find(({ rank }) => rank === index + 1)?.info;
      box.visible = !!info;
      if (!info) return;
      head.setData(info.playerPersonality);
      head.setVip(info.vipLevel, info.playerId);
      name.text = info.playerName;
      score.text = profitOf(info);
    });
    const mine = tips.find(({ info }) => info?.playerId === GlobalData.player.playerId);
    view.lbMine.text = mine?.info ? `您排到第${mine.rank}名，净利润${profitOf(mine.info)}` : '';
    // Without an entry for the player, no band matches and `prize` stays undefined.
    const prize = SilkRoadRefMgr.it.getRankRewardRefs().find(({ rank }) => mine && isWithin(rank, mine.rank));
    const rewards = ItemUtils.design2itemList(prize?.reward);
    listGoods(view.listReward, rewards);
    GameUtil.setListItemMiddle(view.listReward, rewards.length);
    // Depends on the reward, so a player whose rank lies outside every band also gets the second
    // text.
    view.lbLetter.text = prize ? '贺礼已送到邮箱' : '这一周再加把劲，榜上见';
  }
}

/**
 * Defined after the class, which works because it is called only when a dialog opens, after the
 * module has loaded.
 */
const profitOf = ({ playerScore }: CmdRankInfoVO) => TextFormatUtil.brief(longToNumber(playerScore));
