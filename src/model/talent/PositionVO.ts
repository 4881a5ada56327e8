/** A place for one of the staff, and who was chosen for it. */
export interface Candidate {
  talentRefId: number;
  /** The chance of success in percent, as a number or as text. */
  successRate: number | string;
}

export class PositionVO {
  /** 0 while nobody stands there. */
  refId = 0;
  talentInfoVO: Candidate | null = null;

  static of(talentInfoVO: Candidate): PositionVO {
    return Object.assign(new PositionVO(), { refId: talentInfoVO.talentRefId, talentInfoVO });
  }
}
