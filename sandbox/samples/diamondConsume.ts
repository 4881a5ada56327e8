/** Sample data with which `npm run shot` opens the diamond spending rewards, one of which is already claimed. */
import { DiamondConsumeProxy } from '../../src/model/diamondConsume/DiamondConsumeProxy';

export const DiamondConsumeMain = () => void Object.assign(DiamondConsumeProxy.re, { totalCount: 620, claimed: [1] });
