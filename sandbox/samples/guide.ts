/** Sample pictures for `npm run shot`: steps of the new-player guide, which points at controls of the main city. */
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { EGuideTipLayout } from '../../src/core/defs/EGuideTipLayout';
import { EGuideTips } from '../../src/core/defs/EGuideTips';
import { GuideMgr } from '../../src/guide/GuideMgr';
import { GuideVO } from '../../src/guide/GuideVO';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { GuideNewRef } from '../tables/GuideNewRef';
import { hideWelcome } from './support/hideWelcome';

/** Shows one step of the new-player guide on top of the main city. `own` replaces fields of the step's data row. */
const point = (refId: number, own: Partial<(typeof GuideNewRef)[number]> = {}) => {
  const row = GuideNewRef.find((other) => other.refId === refId) as (typeof GuideNewRef)[number];
  const step = GuideVO.create({ ...row, ...own });
  step.init();
  hideWelcome();
  ViewMgr.it.pushByName('MainCityView');
  GuideMgr.it.clear();
  GuideMgr.it.showSkipContact(step);
};

export const GuideMgr$talk = () => point(201, { tipType: EGuideTips.Talk });

export const GuideMgr$dialog = () => point(203);

export const GuideMgr$finger = () => point(204, { tipType: EGuideTips.Finger });

export const GuideMgr$arrow = () =>
  point(203, { tipType: EGuideTips.Arrow, tipLayout: EGuideTipLayout.Right, uiId: CGuideUid.uid155 });
