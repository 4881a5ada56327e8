/**
 * Tab page with the leaderboard of the token contest. Here the player uses tokens to get points, and claims rewards for
 * certain numbers of points.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { SubRankUI } from '../../../../gen/ui/ui/activityRank/sub/SubRankUI';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { placeText } from '../../common/showRank';
import { ChallengeRankItem } from '../../rankActivity/item/ChallengeRankItem';
import { ForwardSub } from './ForwardSub';

const ALL = Number.POSITIVE_INFINITY;

export class SubRank extends ForwardSub<SubRankUI> {
  static override readonly NAME = 'SubRank';
  override readonly layout = SubRankUI;

  override onInitUI() {
    super.onInitUI();
    const { btnOne, btnAll } = this.view;
    btnOne.on(NodeEvent.Tap, this, () => this.use(1));
    btnAll.on(NodeEvent.Tap, this, () => this.use(ALL));
    void ActivityRankProxy.re.sendForwardRank();
  }

  /**
   * The token that players use on this page: its item id, the points for one token, and how many tokens the player
   * owns. If `costItemScore` lists several kinds of token, this is the first.
   */
  private get token() {
    const [itemRefId = 0, score = 0] = (ActivityRankProxy.re.getCurConfigRef()?.costItemScore ?? '')
      .split('&')[0]
      .split('_')
      .map(Number);
    return { itemRefId, score, owned: ItemProxy.re.getCount(itemRefId) };
  }

  protected draw() {
    const { view } = this;
    const { re } = ActivityRankProxy;
    const { myRank = -1, myScore = 0 } = re.getMyRank() ?? {};
    const ranks = re.getRanks();
    view.list.itemRender = ChallengeRankItem;
    view.list.renderHandler = (cell: ChallengeRankItem, index: number) => cell.setData(ranks[index], Lang.p18);
    view.list.array = [...ranks];
    EmptyTip.checkTip(!ranks.length, '还没有人上榜', view.list);
    view.lbOwnRank.text = `${Lang.p599}:${placeText(myRank)}`;
    view.lbOwnScore.text = `${Lang.p18}:${myScore}`;
    this.showMilestone(myScore);
    const { itemRefId, score, owned } = this.token;
    view.cell.setData(new ItemVO(itemRefId, owned));
    view.lbToken.text = `使用一枚得${score}分`;
    view.btnOne.gray = view.btnAll.gray = !owned;
  }

  /** Shows the first milestone whose reward isn't claimed, or the last milestone if all rewards are claimed. */
  private showMilestone(score: number) {
    const { re } = ActivityRankProxy;
    const { processIds } = re.getScoreInfo();
    const rows = re.getScoreRefs();
    const row = rows.find(({ refId }) => !processIds.includes(refId)) ?? rows.at(-1);
    this.view.tier.visible = !!row;
    if (!row) return;
    const { refId, needScore, reward } = row;
    this.view.tier.setData({
      reward,
      desc: `进取分达到${needScore}`,
      count: `${score}/${needScore}`,
      isReached: score >= needScore,
      isClaimed: processIds.includes(refId),
      labels: { claim: Lang.p200, go: Lang.m6 },
      claim: () => re.sendForwardRankScoreProcessReward(refId),
    });
  }

  private async use(count: number) {
    const { itemRefId, owned } = this.token;
    if (!owned) return UIHelper.showTips(Lang.p852);
    await ItemProxy.re.sendItemUse(itemRefId, Math.min(count, owned));
    await ActivityRankProxy.re.sendForwardRank();
  }

  protected override readonly reactions = onAny(
    [CmdCode.ForwardRank, CmdCode.ForwardRankScoreBc, CmdCode.ForwardRankScoreProcessReward, CmdCode.ItemBc],
    () => this.redraw(),
  );
}
