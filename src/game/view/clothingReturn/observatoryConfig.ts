/** An observatory's own settings, as far as the encore shows them. */
import { callByName } from '../../../framework/callByName';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';

interface Settings {
  /** Its first three characters stand on its entry. */
  name: string;
  suitRefId: number;
}

export const observatoryConfig = ({ activityId }: DynamicActivityVO) =>
  (callByName('ObservatoryProxy', 'getRefMgr', activityId) as { getConfigRef(): Settings } | undefined)?.getConfigRef();
