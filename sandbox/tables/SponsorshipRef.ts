/** Data table of animated frames, with which the operator highlights servers and groups of servers at the login. */
import type { SponsorshipRef as Row } from '../../src/core/config/SponsorshipRefMgr';

const frames = 'spine/titleSponsorship/fuwuqibiankuang';

export const SponsorshipRef: Row[] = [
  { refId: 101, type: 1, path: `${frames}6.sk`, outPath: '' },
  { refId: 201, type: 2, path: `${frames}.sk`, outPath: `${frames}7.sk` },
  { refId: 202, type: 2, path: `${frames}2.sk`, outPath: `${frames}8.sk` },
  { refId: 203, type: 2, path: `${frames}3.sk`, outPath: `${frames}9.sk` },
  { refId: 204, type: 2, path: `${frames}4.sk`, outPath: `${frames}10.sk` },
  { refId: 205, type: 2, path: `${frames}5.sk`, outPath: `${frames}11.sk` },
];
