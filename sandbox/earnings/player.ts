/**
 * Lets a test player make payments, watch advertisements, reach better merchant ranks and put suits on show, to check
 * which items players get for that.
 */
import { Hour } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { AdRef } from '../../src/model/ad/AdRefMgr';
import type { IdentityTaskRef } from '../../src/model/identity/PlayerIdentityRefTaskMgr';
import type { ClothingSuitShowRef } from '../../src/model/suitShow/ClothingSuitShowRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdPayType, CmdTaskType } from '../../src/runtime/net/protocol/enums';
import { table } from '../tables';
import type { Earnings } from './Earnings';

/**
 * Where an entry sends several requests, it awaits each one before the next, because later
 * requests build on what earlier ones changed on the server.
 */
export const earnings: Earnings = {
  async [eGetWay.RECHARGE_DIAMOND](her) {
    await her.pay(CmdPayType.DoubleDiamond);
  },

  async [eGetWay.SoulJadeRecharge](her) {
    await her.pay(CmdPayType.soulJadePay);
  },

  async [eGetWay.LifelongPrivilege](her) {
    await her.pay(CmdPayType.MonthlyCard);
  },

  async [eGetWay.ADGodBless](her) {
    // Ads are watched before the claims start, since the loop below claims one reward for each
    // row's `count`.
    await her.exhaust(() => her.ask(CmdCode.AdWatch));
    for (const { count: countRefId } of table<AdRef>('AdRef')) await her.ask(CmdCode.AdGetReward, { countRefId });
  },

  async [eGetWay.IDENTITY_UPGRADE](her) {
    const type = CmdTaskType.identityTask;
    // The conditions must be met before the single claim below, and that claim comes before the
    // upgrades, so that they can draw on it.
    her.fulfil(table<IdentityTaskRef>('IdentityTaskRef').map(({ finishCondition }) => finishCondition));
    await her.ask(CmdCode.TaskOnceReward, { type });
    await her.exhaust(() => her.ask(CmdCode.IdentityUp));
  },

  async [eGetWay.FASHION_SHOW](her) {
    for (const { clothingSuitShowRefId: type } of table<ClothingSuitShowRef>('ClothingSuitShowRef'))
      await her.ask(CmdCode.ClothingSuitShowOneKeyPutOn, { type });
    // Lets an hour pass on the server between putting the suits on show and claiming, so that the
    // claim has a span of time to reward.
    her.server.ahead(Hour);
    await her.ask(CmdCode.ClothingSuitShowGainReward);
  },
};
