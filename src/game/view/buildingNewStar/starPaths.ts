/**
 * Keys of the star tower's badges (red dots) in the tree of badges. A badge with the key `a.b` also appears on the
 * button with the key `a`.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const {
  BuildingStarNew_Drama: DRAMA,
  BuildingStarNew_Drama_Show: SHOW,
  BuildingStarNew_Audition_Battle: BATTLE,
} = RPPath;

const own = (...parts: readonly (string | number)[]) =>
  [RPPathMgr.prePath(eFnId.BuildingStar), ...parts].join(RPPathMgr.SPLIT);

/** Position of the badge at the corner of the name plate with the player's fame level. */
export const PLATE_BADGE = { right: -18, top: -14 };

export const starPaths = {
  drama: () => own(DRAMA),
  show: () => own(DRAMA, SHOW),
  scoreReward: () => own(DRAMA, SHOW, 'btnStageReward'),
  stage: () => own(DRAMA, SHOW, 'btnStartShow'),
  scheme: () => own(DRAMA, BATTLE),
  clothes: () => own(DRAMA, BATTLE, RPPath.BuildingStarNew_Audition_Battle_Clothing),
  partners: () => own(DRAMA, BATTLE, RPPath.BuildingStarNew_Audition_Battle_Talent),
  duel: () => own(DRAMA, RPPath.BuildingStarNew_Audition_PK),
  rank: () => own(DRAMA, RPPath.BuildingStarNew_Rank),
  rankReward: () => own(DRAMA, RPPath.BuildingStarNew_Rank, 'imgAwardRank'),
  fameInDrama: () => own(DRAMA, RPPath.BuildingStarNew_Table),
  fame: () => own(RPPath.BuildingStarNew_Coffee_Table),
  shop: () => own(RPPath.BuildingStarNew_Shop),
};
