/** Sample data for `npm run shot`, which draws the screens of the first-payment packs. */
import { eFirstType } from '../../src/core/defs/eFirstType';

export const DyFirstChargeDialog = () => undefined;
export const DyFirstChargeDialog$second = () => [null, eFirstType.type30] as const;
