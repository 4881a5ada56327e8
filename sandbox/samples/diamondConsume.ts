/**
 * Sample data for `npm run shot`, which draws the screens of the diamond spending rewards, one of which is already
 * claimed.
 */
import { DiamondConsumeProxy } from '../../src/model/diamondConsume/DiamondConsumeProxy';

export const DiamondConsumeMain = () => void Object.assign(DiamondConsumeProxy.re, { totalCount: 620, claimed: [1] });
