/** Name of the score in cross-server contests (跨服冲榜). Each contest counts something different, such as gained power. */
import { Lang } from '../../../core/text/Lang';
import { CmdKfRankType } from '../../../runtime/net/protocol/enums';

/** Returns the text that screens show before each score, such as 势力增长 (growth of power). */
export const scoreName = (row: { title: string; type?: number } | null | undefined) =>
  row?.type === CmdKfRankType.kfActivityCharm ? Lang.x197 : (row?.title ?? '');
