/**
 * Data tables of the battle pass, where players do tasks to reach levels with rewards: its button on the city screen,
 * its items and its rules. The rewards are in `support/easyPassRound.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { sellingEvent, stands } from './support/functions';
import { item, resource } from './support/itemRows';

export const FunctionOpenRef = [
  stands(eFnId.easyPass, {
    ...sellingEvent,
    name: '通行证',
    icon: 'easyPass',
    order: 35,
    getWayRefId: eGetWay.Easy_Pass,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Easy_Pass, name: '通行证', jumpClass: eFnId.easyPass, showJump: 1 },
  { id: eGetWay.Easy_Pass_Exchange, name: '通行证兑换', jumpClass: eFnId.easyPass, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(eItem.EASY_PASS_EXP, '通行阅历', '完成通行证任务可得，积满便升一级。', 4, {
    ...resource,
    obtainMethod: [eGetWay.Easy_Pass],
  }),
  item(eItem.EASY_PASS_EXCHANGE, '锦程令', '通行证等级奖励所得，可在通行证中兑换好物，通行证结束后收回。', 4, {
    obtainMethod: [eGetWay.Easy_Pass],
  }),
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.easyPass,
    desc: '通行证_完成每日与每周任务获得通行阅历，积满便升一级，每级都有奖励可领。_开启专属通行证后，每级另得一份奖励，并可购买等级。<br><br>兑换_锦程令可兑换好物；活动结束后仍可兑换两日，其后锦程令收回。',
  },
];
