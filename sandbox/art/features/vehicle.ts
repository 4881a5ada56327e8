/** Placeholder pictures for vehicles and their parts, drawn by code. */
import { type Column, type Composed, is, type Pictures, type Rule } from '../looks';

export const pictures: Pictures = {
  'ui/vehicle': {
    icon_mw_01: is('vehiclePart', 56, 56, 'cabin'),
    icon_mw_02: is('vehiclePart', 56, 56, 'axle'),
    icon_mw_03: is('vehiclePart', 56, 56, 'frame'),
    icon_mw_04: is('vehiclePart', 56, 56, 'wheel'),
    // Pictures for inscriptions, which add bonuses to vehicles. Each quality has a card, a medal and a background.
    ...Object.fromEntries(
      [1, 2, 3, 4, 5, 6].flatMap((order) => [
        [`chm_img_${22 - order}`, is('card', 216, 316, String(order))],
        [`chm_img_${25 + order}`, is('medal', 64, 64, String(order))],
        [`btn_chm_0${1 + order}`, is('cell', 112, 112, String(order))],
      ]),
    ),
  },
};

export const rules: readonly Rule[] = [
  [/^ui\/item\/vehicle_\d/, (name) => is('vehicle', 96, 96, name)],
  [/^ui\/vehicle\/vehicle\//, (name) => is('vehicle', 400, 400, name)],
];

export const columns: readonly Column[] = [
  ['VehicleRef', 'icon', 'ui/vehicle/vehicle/*.png'],
  ['VehicleInscriptionRef', 'effName', 'spine/vehicleEchoEff/*.sk'],
];

export const composed: Composed = {
  'icon/quality/chm_img_0*.png': [1, 2, 3, 4, 5, 6],
};
