/** Ids of all soulmates, in the order in which screens show them. */
import { ESoulmateId } from '../../../core/defs/ESoulmateId';

export const soulmateIds = [ESoulmateId.MY, ESoulmateId.SGMY, ESoulmateId.LY, ESoulmateId.STH] as const;
