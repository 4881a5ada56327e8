/**
 * Data tables of the lantern fair, an activity with tasks: its button on the city screen, its rules, and the lantern
 * parts that players exchange for rewards.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eSysType } from '../../src/core/defs/eSysType';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { PICTURE, SILK, TASSEL } from './support/lanternFair';

/**
 * The way id used here must also be the id of the jump and the source of the lantern parts.
 */
export const FunctionOpenRef = [
  stands(eFnId.CyclicityActivity, {
    ...event,
    name: '走马灯会',
    icon: 'lanternFair',
    order: 42,
    getWayRefId: eGetWay.CYCLICITY_ACTIVITY,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.CYCLICITY_ACTIVITY, name: '走马灯会', jumpClass: eFnId.CyclicityActivity, showJump: 1 },
];

/**
 * Makes the row of a lantern part. The ending that says the part is taken back after the fair is
 * added here, so pass a description without closing punctuation: 薄得透光，蒙在灯架上 becomes
 * 薄得透光，蒙在灯架上，走马灯会结束后收回。
 */
const part = (refId: number, name: string, desc: string, order: number) =>
  item(refId, name, `${desc}，走马灯会结束后收回。`, order, {
    type: eITEM_TYPE.dyActivityItem,
    obtainMethod: givenBy(eGetWay.CYCLICITY_ACTIVITY),
  });

export const ItemRef: Item[] = [
  part(PICTURE, '走马图', '画着奔马的纸卷，灯一热便转起来', 3),
  part(SILK, '灯绸', '薄得透光，蒙在灯架上', 3),
  part(TASSEL, '流苏结', '系在灯下，随风轻摇', 4),
];

/**
 * Each section of the text is a heading, an underscore and its rules, with two line breaks between
 * sections. Keep this form when adding a section.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.cyclicityActivity,
    desc: '登录_灯会期间每登录一天领一份礼，错过的可用钻石补签。<br><br>扎灯_登录、任务与投资可得走马图、灯绸和流苏结，扎成灯来换礼；灯会结束后仍可兑换一日。<br><br>投资_一次投入，灯会每一天都有回礼。',
  },
];
