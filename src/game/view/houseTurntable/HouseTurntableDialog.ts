/** Dialog with the mansion wheel (豪宅转盘), a prize wheel. The first spin each day is free. */
import { eFnId } from '../../../core/defs/eFnId';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { HouseTurntableDialogUI } from '../../../gen/ui/ui/houseTurntable/HouseTurntableDialogUI';
import { CommonName } from '../../../model/common/CommonName';
import { HouseTurntableProxy } from '../../../model/houseTurntable/HouseTurntableProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { WheelDialog } from '../luckyTurn/WheelDialog';

/**
 * Connects the inherited wheel to the data of this activity. The getters ask HouseTurntableProxy
 * for the config, the prizes and the free count whenever they are read, so no copy is kept here. A
 * spin goes out through send, and its reply comes back through the reactions.
 */
export class HouseTurntableDialog extends WheelDialog<HouseTurntableDialogUI> {
  static override readonly NAME = 'HouseTurntableDialog';
  static override readonly fnId = eFnId.HouseTurntable;
  override readonly layout = HouseTurntableDialogUI;
  protected override readonly skipKey = CommonName.HouseTurntableCheck;

  override getActivityType() {
    return CmdEnumActivityType.HouseTurntable;
  }

  protected override get activity() {
    return HouseTurntableProxy.re.activity;
  }

  protected override get prices() {
    return HouseTurntableProxy.re.getRefMgr()?.getConfig();
  }

  /**
   * The ref manager may be absent: prices is then undefined, while this list is empty.
   */
  protected override get prizes() {
    return HouseTurntableProxy.re.getRefMgr()?.getLotteryRefs() ?? [];
  }

  /**
   * Without info, one free spin is assumed. A count of 0 stays 0, because ?? replaces only null
   * and undefined.
   */
  protected override get freeCount() {
    return HouseTurntableProxy.re.getInfo()?.dailyFreeCount ?? 1;
  }

  protected override send(activityId: string, buyType: CmdBuyType) {
    HouseTurntableProxy.re.sendHouseTurntableDigs(activityId, buyType);
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.HouseTurntableInfo, CmdCode.ItemBc], () => this.update()),
    // Only this reply goes to onTurned, and it does so before update runs.
    [CmdCode.HouseTurntableDigs]: (reply) => {
      this.onTurned(reply);
      this.update();
    },
  };
}
