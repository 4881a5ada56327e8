/** Sample data with which `npm run shot` draws the screens of the design workshop, where players make clothes. */
import { DesignWorkshoRefMgr } from '../../src/model/designWorkshop/DesignWorkshoRefMgr';

export const DesignWorkshopView = () => undefined;
export const DesignWorkshopMakeView = () => [DesignWorkshoRefMgr.it.getSuitUnlockRefs()[0].suitRefId];
