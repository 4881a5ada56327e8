/** Sample data with which `npm run shot` opens the first-payment packs. */
import { eFirstType } from '../../src/core/defs/eFirstType';

export const DyFirstChargeDialog = () => undefined;
export const DyFirstChargeDialog$second = () => [null, eFirstType.type30] as const;
