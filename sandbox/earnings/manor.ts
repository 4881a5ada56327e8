/** Lets a test player visit manors and make furniture, to check which items players can earn there. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { FurnitureFormulaRef, HomeAreaRef } from '../../src/model/manor/config/ManorRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { table } from '../tables';
import type { Earnings } from './Earnings';

const CLEAN = 1;

export const earnings: Earnings = {
  /** Visits other manors, likes them, plays pranks there, and cleans up. */
  async [eGetWay.home](her) {
    const areas = table<HomeAreaRef>('HomeAreaRef');
    await her.ask(CmdCode.HomeInfo);
    for (let call = 0; call < 9; call++) {
      const visit = await her.ask(CmdCode.HomeVisitOther);
      const targetId = visit?.target?.playerId;
      await her.ask(CmdCode.HomeLikeOther, { targetId });
      await her.ask(CmdCode.HomeOperate, { operate: 2, areaId: areas[0].area, targetId });
      // Cleans up all garbage in this manor. The prank above may have left some.
      const after = await her.ask(CmdCode.HomeVisitOther, { targetId });
      for (const { areaId, garbage } of after?.home ?? [])
        for (const { addTime } of garbage)
          await her.ask(CmdCode.HomeOperate, { operate: CLEAN, areaId, targetId, garbageId: addTime });
    }
  },

  async [eGetWay.ManorMake](her) {
    await her.ask(CmdCode.HomeInfo);
    for (const { refId, furnitureRefId } of table<FurnitureFormulaRef>('FurnitureFormulaRef')) {
      await her.ask(CmdCode.HomeUnlockFormula, { refId });
      await her.ask(CmdCode.HomeMake, { refId: furnitureRefId, count: 1 });
    }
  },
};
