/** Lets a test player pay for titles and claim each title's daily reward, to check which items they can earn. */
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
