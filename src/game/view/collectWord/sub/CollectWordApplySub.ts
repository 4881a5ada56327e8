/** Tab page with other players' requests for collected words. The player can accept or refuse each request. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import type { CmdCollectWordApply } from '../../../../gen/proto/collectWord_pb';
import { CollectWordListSubUI } from '../../../../gen/ui/ui/collectWord/sub/CollectWordListSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdCollectWordApplyType, CmdCollectWordGiveType } from '../../../../runtime/net/protocol/enums';
import { confirmGift, wordName } from '../giveWord';
import { type WordPartner, WordPartnerItem } from '../item/WordPartnerItem';

/**
 * Turns the requests held by CollectWordProxy into list entries and sends the player's answers to
 * the server. draw first runs with what is already loaded, and the request sent after it brings
 * the current list, whose notification draws again. The buttons change nothing on the page
 * themselves: a request moves from the waiting group to the handled one when a notification leads
 * to the next draw.
 */
const { Type_Not_Handle, Type_Give } = CmdCollectWordApplyType;

export class CollectWordApplySub extends BaseSubMediator<CollectWordListSubUI> {
  static override readonly NAME = 'CollectWordApplySub';
  override readonly layout = CollectWordListSubUI;

  override onInitUI() {
    const { btnAct } = this.view;
    btnAct.label = '一键拒绝';
    // The arrow function keeps the tap event from being passed as applyUid. Without a uid, the
    // refusal applies to all requests, as the label says.
    btnAct.on(NodeEvent.Tap, this, () => this.refuse());
    this.draw();
    void CollectWordProxy.re.sendCollectWordApplyInfo(this.activityId);
  }

  private get activityId() {
    return this.getArgs<string>();
  }

  private draw() {
    // Limits each of the two groups separately. Without the activity's table it is 0, and the list
    // stays empty.
    const most = CollectWordProxy.re.getRefMgr(this.activityId)?.getConfigRef()?.askApplyCount ?? 0;
    // Puts the newest request first. The difference is converted because a sort function has to
    // return a number.
    const all = CollectWordProxy.re.getApplyInfos(this.activityId).sort((a, b) => Number(b.time - a.time));
    // With a limit of 20, 25 waiting and 3 handled requests give 20 + 3 = 23 entries, and the
    // label shows 20/20.
    const waiting = all.filter(({ state }) => state === Type_Not_Handle).slice(0, most);
    const handled = all.filter(({ state }) => state !== Type_Not_Handle).slice(0, most);
    const { list, btnAct, lbCount } = this.view;
    GameUtil.setList(
      list,
      [...waiting, ...handled].map((apply) => this.partnerOf(apply)),
      WordPartnerItem,
    );
    EmptyTip.checkTip(!all.length, Lang.m269, list);
    btnAct.disabled = btnAct.gray = !waiting.length;
    lbCount.text = `${waiting.length}/${most}`;
  }

  private partnerOf(apply: CmdCollectWordApply): WordPartner {
    const { fromId, fromPlayerName, fromPlayerPersonality, vipLevel, itemId, time, state, applyUid } = apply;
    // WordPartnerItem hides both buttons if this text isn't empty, so only a waiting request can
    // be answered. Any state other than waiting or given is shown as refused.
    const done = state === Type_Not_Handle ? '' : state === Type_Give ? '已赠送' : '已拒绝';
    // Nothing is sent until the player confirms. The applyUid tells the server which request the
    // gift answers, as the same player may have sent several.
    const give = () =>
      confirmGift(itemId, fromPlayerName, () => {
        const type = CmdCollectWordGiveType.Type_Apply_Give;
        CollectWordProxy.re.sendCollectWordGive(this.activityId, fromId, itemId, type, applyUid);
      });
    return {
      playerId: fromId,
      name: fromPlayerName,
      personality: fromPlayerPersonality,
      vipLevel,
      done,
      aside: `想要“${wordName(itemId)}”，拥有${ItemProxy.re.getCount(itemId)}`,
      date: TimerUtils.timeFormat(Number(time), 'yyyy-MM-dd'),
      yes: { label: Lang.w237, act: give },
      no: { label: '拒绝', act: () => this.refuse(applyUid) },
    };
  }

  private refuse(applyUid?: string) {
    CollectWordProxy.re.sendCollectWordApplyRefuse(this.activityId, applyUid);
  }

  /**
   * A change of items is included because each entry shows how many copies of the word the player
   * owns.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.CollectWordApplyInfo,
      CmdCode.CollectWordApplyBc,
      CmdCode.CollectWordApplyRefuse,
      CmdCode.CollectWordGive,
      CmdCode.ItemBc,
    ],
    () => this.draw(),
  );
}
