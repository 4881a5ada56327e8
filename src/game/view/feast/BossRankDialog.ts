/**
 * Dialog that ranks the players who bargain with the merchant at the welcome feast, and shows the rewards for ranks.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { BossRankDialogUI } from '../../../gen/ui/ui/feast/BossRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { placeText } from '../common/showRank';
import { BossBandItem } from './item/BossBandItem';
import { BossRankItem } from './item/BossRankItem';
import { showGoods } from './rankFace';

/**
 * Fills both tabs once on opening, from the feast proxy: the players with the reward for each
 * one's rank, and the list of reward bands. After that, choosing a tab only switches which of the
 * two boxes is visible. The dialog has no reactions of its own, so scores that arrive later don't
 * redraw it.
 */
const PLACES = 0;
const A_ROW = 3;

export class BossRankDialog extends BaseMediator<BossRankDialogUI> {
  static override readonly NAME = 'BossRankDialog';
  override readonly layout = BossRankDialogUI;

  override onInitUI() {
    const { view } = this;
    const { re } = FeastProxy;
    view.tab.labels = [Lang.w130, Lang.w131].join(',');
    view.tab.selectHandler = (index: number) => this.choose(index);
    const monster = re.getCurBossRefByTime()?.monsterRefId ?? 0;
    // Without boss data the list is empty and the player has rank -1 and score 0, so the dialog
    // still opens.
    const { scores = [], rank = -1, score = 0 } = re.getBoss() ?? {};
    const rewardOf = (place: number) => re.getBossRankRef(monster, place)?.reward;
    // Sorts a copy, because `sort` works in place and would reorder the proxy's own array.
    const places = [...scores]
      .sort((a, b) => a.rank - b.rank)
      .map((rival) => ({ rival, reward: rewardOf(rival.rank) }));
    GameUtil.setList(view.listRank, places, BossRankItem);
    EmptyTip.checkTip(!places.length, Lang.w153, view.listRank);
    view.lbRank.text = placeText(rank);
    view.lbScore.text = String(score);
    showGoods(view.listReward, rewardOf(rank), A_ROW);
    GameUtil.setList(view.listBands, re.getBossRankRefs(monster), BossBandItem);
    // Comes after the handler is attached, so this first selection can reach `choose`.
    view.tab.selectedIndex = PLACES;
  }

  private choose(index: number) {
    this.view.boxRank.visible = index === PLACES;
    this.view.boxBands.visible = index !== PLACES;
  }
}
