/**
 * Sample data with which `npm run shot` draws the dialog for the first-payment packs. Players can buy each of them
 * once, and get rewards for it on three days.
 */
import { eFirstType } from '../../src/core/defs/eFirstType';

export const DyFirstChargeDialog = () => undefined;
export const DyFirstChargeDialog$second = () => [null, eFirstType.type30] as const;
