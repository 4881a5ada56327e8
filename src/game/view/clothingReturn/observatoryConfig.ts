/** An observatory's own settings, as far as the encore shows them. */
import { callByName } from '../../../framework/callByName';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';

interface Settings {
  /** Its first three characters stand on its entry. */
  name: string;
  suitRefId: number;
}

export const observatoryConfig = ({ activityId }: DynamicActivityVO) =>
  callByName<{ getConfigRef(): Settings }>('ObservatoryProxy', 'getRefMgr', activityId)?.getConfigRef();
