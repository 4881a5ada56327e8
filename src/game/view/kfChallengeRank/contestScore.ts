/** How contests across servers word what they rank. */
import { Lang } from '../../../core/text/Lang';
import { CmdKfRankType } from '../../../runtime/net/protocol/enums';

/** As it stands before every score. */
export const scoreName = (row: { title: string; type?: number } | null | undefined) =>
  row?.type === CmdKfRankType.kfActivityCharm ? Lang.x197 : (row?.title ?? '');
