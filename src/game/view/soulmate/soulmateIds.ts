/** The order in which soulmates stand everywhere. */
import { ESoulmateId } from '../../../core/defs/ESoulmateId';

export const soulmateIds = [ESoulmateId.MY, ESoulmateId.SGMY, ESoulmateId.LY, ESoulmateId.STH] as const;
