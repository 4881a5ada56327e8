/** The login brings the state of all pools at once: each goes to the feature that draws from it. */
import { WishType } from '../../core/defs/WishType';
import { BaseProxy } from '../../framework/BaseProxy';
import type { CmdWishTreeInfoRspMsg } from '../../gen/proto/wishTree_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { PetProxy } from '../pet/PetProxy';
import { TalentRecruitProxy } from '../talent/TalentRecruitProxy';

export class WishTreeProxy extends BaseProxy {
  static override readonly NAME = 'WishTreeProxy';

  private costType = 0;

  /** How the last draw from the tree was paid. */
  get lastCostType() {
    return this.costType;
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.WishTreeInfo, fn: (reply: CmdWishTreeInfoRspMsg) => this.handOver(reply) }];
  }

  override clear() {
    this.costType = 0;
  }

  private handOver({ infos }: CmdWishTreeInfoRspMsg) {
    for (const info of infos) {
      if (info.refId === WishType.TALENT1 || info.refId === WishType.TALENT2)
        TalentRecruitProxy.re.postLotteryInfo(info);
      if (info.refId === WishType.PET) PetProxy.re.postPetLotteryInfo(info);
    }
  }
}
