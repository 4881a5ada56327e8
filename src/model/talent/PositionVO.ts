/** Talent (staff member) whom the player can choose for a mission. */
export interface Candidate {
  talentRefId: number;
  /** Chance that the talent succeeds in the mission, in percent. */
  successRate: number | string;
}

export class PositionVO {
  /** Id of the talent, 0 if nobody has been chosen. */
  refId = 0;
  talentInfoVO: Candidate | null = null;

  static of(talentInfoVO: Candidate): PositionVO {
    return Object.assign(new PositionVO(), { refId: talentInfoVO.talentRefId, talentInfoVO });
  }
}
