/** Sample data with which `npm run shot` opens the design workshop. */
import { DesignWorkshoRefMgr } from '../../src/model/designWorkshop/DesignWorkshoRefMgr';

export const DesignWorkshopView = () => undefined;
export const DesignWorkshopMakeView = () => [DesignWorkshoRefMgr.it.getSuitUnlockRefs()[0].suitRefId];
