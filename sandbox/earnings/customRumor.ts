/** Lets a test player get titles for payments and claim the titles' daily rewards, to check which items they give. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { CustomRumorRef } from '../../src/model/customRumor/CustomRumorRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../src/runtime/net/protocol/enums';
import { table } from '../tables';
import type { Earnings } from './Earnings';

export const earnings: Earnings = {
  async [eGetWay.CustomRumor](her) {
    await her.pay(CmdPayType.DoubleDiamond);
    for (const { refId } of table<CustomRumorRef>('CustomRumorRef'))
      await her.ask(CmdCode.CustomRumorDailyReward, { refId });
  },
};
