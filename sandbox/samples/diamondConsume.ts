/** Rewards for spent diamonds: one to claim, one claimed, others ahead. */
import { DiamondConsumeProxy } from '../../src/model/diamondConsume/DiamondConsumeProxy';

export const DiamondConsumeMain = () => void Object.assign(DiamondConsumeProxy.re, { totalCount: 620, claimed: [1] });
