/** Lets a test player plant and harvest every kind of tree on the farm, to check which items players can earn there. */
import { Hour } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { FarmSeedRef } from '../../src/model/farm/FarmSeedRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { table } from '../tables';
import type { Earnings } from './Earnings';

const OVER_NIGHT = 9 * Hour;

export const earnings: Earnings = {
  async [eGetWay.FARM](her) {
    for (const { refId: seedRefId } of table<FarmSeedRef>('FarmSeedRef')) {
      await her.ask(CmdCode.FarmPlantTree, { index: 1, seedRefId });
      await her.stayAway(OVER_NIGHT);
      await her.ask(CmdCode.FarmHarvest, { index: 1 });
    }
  },
};
