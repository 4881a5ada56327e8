/**
 * Calculates the bonuses that vehicles give to talents (staff members), with the client's data tables. The game server
 * does the same calculation with its own data tables.
 */
import { single } from '../../framework/single';
import { AttrSrcParamRefMgr } from '../talent/config/AttrSrcParamRefMgr';
import { VehicleInscriptionLevelRefMgr } from './config/VehicleInscriptionLevelRefMgr';
import { VehicleInscriptionRefMgr } from './config/VehicleInscriptionRefMgr';
import { VehicleLevelRefMgr } from './config/VehicleLevelRefMgr';
import { VehicleRefMgr } from './config/VehicleRefMgr';
import { VehicleStrength } from './VehicleStrength';

class ClientStrength extends VehicleStrength {
  constructor() {
    super({
      kind: (id) => VehicleRefMgr.it.getVehicleRefById(id),
      level: (id, level) => VehicleLevelRefMgr.it.getLvRef(id, level),
      inscription: (id) => VehicleInscriptionLevelRefMgr.it.getVehicleInscriptionLevelRefById(id),
      echoes: (id) => VehicleInscriptionRefMgr.it.getListByVehicleId(id),
      weights: () => AttrSrcParamRefMgr.it.getAllRefs(),
    });
  }
}

export const vehicleRules = (): VehicleStrength => single(ClientStrength);
