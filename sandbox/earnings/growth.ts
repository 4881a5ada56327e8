/** Lets a test player make vehicles and clothes, to check which of them players can make. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { DesignWorkshopMakeRef } from '../../src/model/designWorkshop/DesignWorkshoRefMgr';
import type { VehicleComposeRef } from '../../src/model/vehicle/config/VehicleComposeRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { table } from '../tables';
import { stackOf } from '../tables/support/stacks';
import type { Earnings } from './Earnings';

export const earnings: Earnings = {
  async [eGetWay.VEHICLE_GARAGE](her) {
    for (const { id: composeRefId, consumeGoods } of table<VehicleComposeRef>('VehicleComposeRef')) {
      // Reads just the first entry of the comma-separated cost, so "a,b" yields the stack for "a".
      // The vehicles for this part must be lent before the request below, which uses them up.
      const [part, count] = stackOf(consumeGoods.split(',')[0]);
      her.lendVehicles(part, count);
      // Notes the ID only if the request got an answer, so that a refused vehicle doesn't count as
      // made.
      if (await her.ask(CmdCode.VehicleCompose, { composeRefId, count: 1 })) her.note(composeRefId);
    }
  },

  async [eGetWay.DesignWorkshop](her) {
    // Unlike the vehicles above, nothing is lent or noted here, and a refused request doesn't stop
    // the loop.
    for (const { refId } of table<DesignWorkshopMakeRef>('DesignWorkshopMakeRef'))
      await her.ask(CmdCode.DesignWorkShopMakeClothes, { refId });
  },
};
