/** The design workshop, and a suit in the making. */
import { DesignWorkshoRefMgr } from '../../src/model/designWorkshop/DesignWorkshoRefMgr';

export const DesignWorkshopView = () => undefined;
export const DesignWorkshopMakeView = () => [DesignWorkshoRefMgr.it.getSuitUnlockRefs()[0].suitRefId];
