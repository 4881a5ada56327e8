/**
 * Tab page for the winners' banquet (名流宴): shows the latest winner of each ranking contest. Once a day, the player can
 * ask one of the winners for advice, and gets diamonds.
 */
import { longToNumber } from '../../../core/util/longToNumber';
import { onAny } from '../../../framework/Mediator';
import type { CmdDynamicBanquetInfoRspMsg } from '../../../gen/proto/rankActivity_pb';
import { BanquetViewUI } from '../../../gen/ui/ui/banquet/BanquetViewUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { controlOf } from '../../../mg/view/common/controlOf';
import type { BanquetItemVO } from '../../../model/banquet/BanquetItemVO';
import { BanquetProxy } from '../../../model/banquet/BanquetProxy';
import { RankActivityTitleRefMgr } from '../../../model/banquet/RankActivityTitleRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { BanquetItem } from './item/BanquetItem';

export class BanquetView extends BaseSubMediator<BanquetViewUI> {
  static override readonly NAME = 'BanquetView';
  override readonly layout = BanquetViewUI;

  private places: BanquetItemVO[] = [];

  override byTabChanged() {
    BanquetProxy.re.sendBanquetInfo();
  }

  protected override readonly reactions = onAny(
    [CmdCode.DynamicBanquetInfo, CmdCode.DynamicBanquetTakeReward],
    (reply) => {
      if ('info' in reply) this.places = placesOf(reply);
      for (const place of this.places) this.slotOf(place)?.setData(place, reply.index);
    },
  );

  /** Returns the control for the winner of contest number `index`, or undefined if the layout has none. */
  private slotOf({ index }: BanquetItemVO) {
    return controlOf<BanquetItem | undefined>(this.view, `v${index}`);
  }

  override onClose() {
    this.places = [];
  }
}

function placesOf({ info }: CmdDynamicBanquetInfoRspMsg): BanquetItemVO[] {
  return RankActivityTitleRefMgr.it.getAllRefs().map(({ rankActivitytitleRefId: index }) => {
    const holder = info.find((holder) => holder.index === index);
    return {
      index,
      name: holder?.playerName ?? '',
      prestige: holder ? longToNumber(holder.prestige) : 0,
      clothingRefId: holder?.clothingRefId ?? [],
    };
  });
}
