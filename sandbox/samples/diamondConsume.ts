/**
 * Sample data with which `npm run shot` draws the screen where players get rewards for spending diamonds. One of the
 * rewards is already claimed.
 */
import { DiamondConsumeProxy } from '../../src/model/diamondConsume/DiamondConsumeProxy';

export const DiamondConsumeMain = () => void Object.assign(DiamondConsumeProxy.re, { totalCount: 620, claimed: [1] });
