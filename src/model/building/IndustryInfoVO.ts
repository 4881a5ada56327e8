/** One of the player's buildings: its level, its workers, and the seats for talents. */
import { eBUILDING_INDUSTRY_STATE } from '../../core/defs/eBUILDING_INDUSTRY_STATE';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import type { CmdBuildingBaseInfo, CmdIndustryInfo, CmdPositionVO } from '../../gen/proto/building_pb';
import { BuildingRefMgr } from './config/BuildingRefMgr';
import { IndustryLevelRefMgr } from './config/IndustryLevelRefMgr';

export const EMPTY_SEAT = -1;

export interface Seat {
  index: number;
  /** The talent, -1 for none. */
  refId: number;
  /** The building's level has opened it. */
  unlock: boolean;
  /** What opens it; empty once it is open. */
  notUnlockString: string;
}

export class BuildBaseInfoVO {
  refId = 0;
  /** 0 before it is bought. */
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
  /** What the next worker costs, by the server's last word. */
  workerCost = 0;
  industryRefId = 0;
  /** In the order of their index, open ones first. */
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

  // ---- seats

  /** Puts talents, or -1, into their seats. */
  setTalentInfo(seats: readonly Pick<CmdPositionVO, 'index' | 'refId'>[]) {
    for (const { index, refId } of seats) {
      const seat = this.talentInfo.find((own) => own.index === index);
      if (seat) seat.refId = refId || EMPTY_SEAT;
    }
  }

  /** Looks anew which seats the level has opened. */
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

  // ---- the shop to extend next: bought ones first, lowest level first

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
