/**
 * Dialog for an earlier gift of a collected word: the receiver gives a word back, or the giver asks for one in return.
 */
import { ECollectWordGiveOrAsk } from '../../../core/defs/ECollectWordGiveOrAsk';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import type { CmdCollectWordSwapLog } from '../../../gen/proto/collectWord_pb';
import { CollectWordRecordOperateUI } from '../../../gen/ui/ui/collectWord/CollectWordRecordOperateUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CollectWordProxy } from '../../../model/collectWord/CollectWordProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdCollectWordAskType, CmdCollectWordGiveType } from '../../../runtime/net/protocol/enums';
import { confirmGift } from './giveWord';
import { CollectWordExchangeItem } from './item/CollectWordExchangeItem';

/**
 * Sends a word chosen from the activity's phrases, together with the uid of the earlier gift.
 * CollectWordExchangeItem puts the tapped word in the proxy's curSelectWordId and calls act at
 * once, and the button calls the same act, which reads the word from there. The mode decides the
 * texts, and whether act asks the other player or confirms a gift. A give or ask notification
 * closes the dialog, and closing clears the chosen word.
 */
declare global {
  interface ScreenArgs {
    CollectWordRecordOperate: readonly [activityId: string, mode: ECollectWordGiveOrAsk, log: CmdCollectWordSwapLog];
  }
}

/**
 * The desc text has two uses: it is the dialog's instruction, and the tip that act shows if no
 * word is chosen yet.
 */
const texts = {
  [ECollectWordGiveOrAsk.Give]: { desc: Lang.m258, label: Lang.w237, title: Lang.m267 },
  [ECollectWordGiveOrAsk.Ask]: { desc: Lang.m259, label: Lang.w238, title: Lang.m268 },
};

export class CollectWordRecordOperate extends BaseMediator<CollectWordRecordOperateUI> {
  static override readonly NAME = 'CollectWordRecordOperate';
  override readonly layout = CollectWordRecordOperateUI;

  override onInitUI() {
    const [activityId, mode] = this.getArgs<'CollectWordRecordOperate'>();
    const { lbDesc, lbTitle, btnAct, list } = this.view;
    const { desc, label, title } = texts[mode];
    Object.assign(lbDesc, { text: desc });
    Object.assign(lbTitle, { text: title });
    btnAct.label = label;
    btnAct.on(NodeEvent.Tap, this, this.act);
    const rows = CollectWordProxy.re.getRefMgr(activityId)?.getExchangeRefs() ?? [];
    // CollectWordExchangeItem takes act out of the choice and calls it on its own, so the arrow
    // function is needed to keep `this`.
    const choices = rows.map((row) => ({ activityId, row, mode, act: () => this.act() }));
    GameUtil.setList(list, choices, CollectWordExchangeItem);
  }

  /**
   * The chosen word lives in the shared proxy and would outlast the dialog. Without this reset,
   * the button of the next dialog could send a word chosen here.
   */
  override onClose() {
    super.onClose();
    CollectWordProxy.re.curSelectWordId = null;
  }

  private act() {
    const [activityId, mode, { fromId, fromPlayerName, toId, uid }] = this.getArgs<'CollectWordRecordOperate'>();
    const { re } = CollectWordProxy;
    const word = re.curSelectWordId;
    if (!word) return UIHelper.showTips(texts[mode].desc);
    // The log runs from the giver to the receiver. Asking for a return therefore addresses toId,
    // while giving one back addresses fromId.
    if (mode === ECollectWordGiveOrAsk.Ask)
      return re.sendCollectWordAsk(activityId, toId, word, CmdCollectWordAskType.Type_Swap_Ask, uid);
    // Giving costs the player an item, so it needs a confirmation, unlike asking. The callback
    // uses the word read above, so it sends the one named in the confirmation even if the
    // selection changes meanwhile.
    confirmGift(word, fromPlayerName, () =>
      re.sendCollectWordGive(activityId, fromId, word, CmdCollectWordGiveType.Type_Swap_Give, uid),
    );
  }

  protected override readonly reactions = onAny([CmdCode.CollectWordGive, CmdCode.CollectWordAsk], () =>
    this.destroy(),
  );
}
