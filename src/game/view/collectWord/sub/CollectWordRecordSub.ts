/**
 * Tab page that lists gifts of collected words. The giver can ask for a word in return, the receiver can give one back.
 */
import { ECollectWordGiveOrAsk } from '../../../../core/defs/ECollectWordGiveOrAsk';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import type { CmdCollectWordSwapLog } from '../../../../gen/proto/collectWord_pb';
import { CollectWordListSubUI } from '../../../../gen/ui/ui/collectWord/sub/CollectWordListSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { wordName } from '../giveWord';
import { type WordPartner, WordPartnerItem } from '../item/WordPartnerItem';

/**
 * Requests the log of gifts when opened and draws it once the answer arrives, since `onInitUI`
 * itself fills no rows. Each draw rebuilds the rows from `CollectWordProxy`, so the page keeps no
 * copy of its own. A row's button leads through `open` to the same dialog, in Ask mode for the
 * giver and in Give mode for the receiver.
 */
const WITHOUT_BUTTON = 12;

export class CollectWordRecordSub extends BaseSubMediator<CollectWordListSubUI> {
  static override readonly NAME = 'CollectWordRecordSub';
  override readonly layout = CollectWordListSubUI;

  override onInitUI() {
    const { btnAct, lbCount, list } = this.view;
    btnAct.visible = lbCount.visible = false;
    // The layout is shared with `WordSetsSub`, which uses the button. With button and count hidden
    // here, the list gets its own distance from the bottom.
    list.bottom = WITHOUT_BUTTON;
    void CollectWordProxy.re.sendCollectWordSwapLog(this.activityId);
  }

  override onClose() {
    super.onClose();
    // `partnerOf` reads these uids to mark rows as new. They are removed on closing, not on
    // drawing, so a redraw while the page is open can still mark them.
    CollectWordProxy.re.removeSwapLogUids(this.activityId);
  }

  private get activityId() {
    return this.getArgs<string>();
  }

  private draw() {
    const { re } = CollectWordProxy;
    // Without the config the limit is 0, so no row is shown and the empty tip appears even if
    // there are logs.
    const most = re.getRefMgr(this.activityId)?.getConfigRef()?.swapLogCount ?? 0;
    // Newest first, so that the cut to `most` drops the oldest gifts.
    const logs = re.getSwapLogs(this.activityId).sort((a, b) => Number(b.time - a.time));
    const partners = logs.slice(0, most).map((log) => this.partnerOf(log));
    GameUtil.setList(this.view.list, partners, WordPartnerItem);
    EmptyTip.checkTip(!partners.length, Lang.m167, this.view.list);
  }

  private partnerOf(log: CmdCollectWordSwapLog): WordPartner {
    // The row shows the other side of the gift: the receiver if the player gave, otherwise the
    // giver.
    const isGiver = log.fromId === GlobalData.player.playerId;
    const shared = {
      date: TimerUtils.timeFormat(Number(log.time), 'yyyy-MM-dd'),
      isNew: CollectWordProxy.re.getSwapLogUids(this.activityId).includes(log.uid),
    };
    if (isGiver) {
      return {
        ...shared,
        playerId: log.toId,
        name: log.toPlayerName,
        vipLevel: log.toVipLevel,
        personality: log.toPlayerPersonality,
        aside: `${Lang.m263}“${wordName(log.itemId)}”`,
        done: log.ask ? Lang.w244 : '',
        yes: { label: '回索', act: () => this.askBack(log) },
      };
    }
    return {
      ...shared,
      playerId: log.fromId,
      name: log.fromPlayerName,
      vipLevel: log.fromVipLevel,
      personality: log.fromPlayerPersonality,
      aside: `${Lang.m264}“${wordName(log.itemId)}”`,
      done: log.give ? '已回赠' : '',
      yes: { label: '回赠', act: () => this.open(ECollectWordGiveOrAsk.Give, log) },
    };
  }

  private async askBack(log: CmdCollectWordSwapLog) {
    // The dialog opens only after this request has resolved, unlike giving back, which opens it at
    // once.
    await CollectWordProxy.re.sendCollectWordAskTimeTargetInfo(this.activityId, log.toId);
    this.open(ECollectWordGiveOrAsk.Ask, log);
  }

  private open(mode: ECollectWordGiveOrAsk, log: CmdCollectWordSwapLog) {
    ViewMgr.it.pushByName('CollectWordRecordOperate', [this.activityId, mode, log]);
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.CollectWordSwapLog, CmdCode.CollectWordGive, CmdCode.CollectWordAsk], () => this.draw()),
    // Only requests the log again; the rows change when the answer triggers the reaction above.
    [CmdCode.CollectWordReceiveBc]: () => CollectWordProxy.re.sendCollectWordSwapLog(this.activityId),
  };
}
