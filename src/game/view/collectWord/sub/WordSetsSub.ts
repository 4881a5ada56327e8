/**
 * Base class for the tab pages where the player chooses a word to give away or to ask for. Words are items that players
 * collect to complete phrases.
 */
import type { ECollectWordGiveOrAsk } from '../../../../core/defs/ECollectWordGiveOrAsk';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { CollectWordListSubUI } from '../../../../gen/ui/ui/collectWord/sub/CollectWordListSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CollectWordExchangeItem } from '../item/CollectWordExchangeItem';

export abstract class WordSetsSub extends BaseSubMediator<CollectWordListSubUI> {
  override readonly layout = CollectWordListSubUI;
  protected abstract readonly mode: ECollectWordGiveOrAsk;
  protected abstract readonly label: string;
  /**
   * Called when the player taps a word or the button. Opens the dialog where the player gives the chosen word to others
   * or asks them for it. If no word has been chosen yet, shows a hint instead.
   */
  protected abstract act(): unknown;

  override onInitUI() {
    const { btnAct, lbCount } = this.view;
    lbCount.text = '';
    btnAct.label = this.label;
    btnAct.on(NodeEvent.Tap, this, () => this.act());
  }

  override byTabChanged() {
    const activityId = this.getArgs<string>();
    const rows = CollectWordProxy.re.getRefMgr(activityId)?.getExchangeRefs() ?? [];
    const { mode } = this;
    const choices = rows.map((row) => ({ activityId, row, mode, act: () => this.act() }));
    GameUtil.setList(this.view.list, choices, CollectWordExchangeItem);
  }

  protected override readonly reactions = onAny([CmdCode.CollectWordGive, CmdCode.ItemBc], () =>
    this.view.list.refresh(),
  );
}
