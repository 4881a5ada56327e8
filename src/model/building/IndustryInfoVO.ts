/** One of the player's shops: its level, its workers, and its slots for talents (staff members). */
import { eBUILDING_INDUSTRY_STATE } from '../../core/defs/eBUILDING_INDUSTRY_STATE';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import type { CmdBuildingBaseInfo, CmdIndustryInfo, CmdPositionVO } from '../../gen/proto/building_pb';
import { BuildingRefMgr } from './config/BuildingRefMgr';
import { IndustryLevelRefMgr } from './config/IndustryLevelRefMgr';

export const EMPTY_SEAT = -1;

export interface Seat {
  index: number;
  /** Id of the talent (staff member) in this slot, -1 for an empty slot. */
  refId: number;
  /** True if the shop's level is high enough for this slot. */
  unlock: boolean;
  /** Text with the shop level that unlocks the slot, such as "5级解锁". Empty if the slot is unlocked. */
  notUnlockString: string;
}

export class BuildBaseInfoVO {
  refId = 0;
  /** 0 if the player doesn't own the building. */
  level = 0;

  static create(info: CmdBuildingBaseInfo | undefined) {
    return new BuildBaseInfoVO().setBuildBaseInfoVO(info);
  }

  setBuildBaseInfoVO(info: CmdBuildingBaseInfo | undefined) {
    this.refId = info?.refId ?? 0;
    this.level = info?.level ?? 0;
    return this;
  }

  get ref() {
    return BuildingRefMgr.it.getBuildingRefById(this.refId);
  }
}

export class IndustryInfoVO {
  buildBaseInfoVO = new BuildBaseInfoVO();
  state = eBUILDING_INDUSTRY_STATE.notUnlock;
  workerNum = 0;
  /** Price of the next worker, as the server last sent it. */
  workerCost = 0;
  industryRefId = 0;
  /** Slots for talents (staff members), sorted by their index. */
  talentInfo: Seat[] = [];

  static create(info: CmdIndustryInfo) {
    return new IndustryInfoVO().setIndustryInfoVO(info);
  }

  setIndustryInfoVO(info: CmdIndustryInfo) {
    this.buildBaseInfoVO.setBuildBaseInfoVO(info.baseInfo);
    this.state = info.state;
    this.workerNum = info.workerNum;
    this.workerCost = Number(info.workerCost);
    this.industryRefId = info.industryRefId;
    const seatNum = Math.max(0, ...IndustryLevelRefMgr.it.getAllRefs().map((row) => row.seatNum));
    this.talentInfo = Array.from({ length: seatNum }, (_, index) => ({
      index,
      refId: EMPTY_SEAT,
      unlock: false,
      notUnlockString: '',
    }));
    this.setTalentInfo(info.talentInfo);
    this.setTalentInfoUnlock();
    return this;
  }

  get refId() {
    return this.buildBaseInfoVO.refId;
  }

  get level() {
    return this.buildBaseInfoVO.level;
  }

  get isUnlock() {
    return this.state === eBUILDING_INDUSTRY_STATE.isUnlock;
  }

  // ---- slots for talents (staff members)

  /** Puts talents (staff members) into the shop's slots. The id 0 or -1 empties a slot. */
  setTalentInfo(seats: readonly Pick<CmdPositionVO, 'index' | 'refId'>[]) {
    for (const { index, refId } of seats) {
      const seat = this.talentInfo.find((own) => own.index === index);
      if (seat) seat.refId = refId || EMPTY_SEAT;
    }
  }

  /** Updates which slots the shop's current level unlocks. */
  setTalentInfoUnlock() {
    const rows = IndustryLevelRefMgr.it.getAllRefs();
    for (const seat of this.talentInfo) {
      const opener = rows.find((row) => row.seatNum > seat.index);
      seat.unlock = !!opener && this.level >= opener.refId;
      seat.notUnlockString = seat.unlock ? '' : StringUtil.format(Lang.p37, opener?.refId ?? 0) + Lang.p49;
    }
  }

  getTalentIndexInfo(talentRefId: number) {
    return this.talentInfo.find(({ refId }) => refId === talentRefId)?.index ?? -1;
  }

  getTalentRef(talentRefId: number) {
    return this.talentInfo.find(({ refId }) => refId === talentRefId);
  }

  // ---- sort keys to find the shop that the player should extend next

  getSortKey() {
    return this.isUnlock ? 0 : 1;
  }

  getSortKey1() {
    return this.level;
  }

  getSortKey2() {
    return this.refId;
  }
}
