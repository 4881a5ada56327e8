/**
 * Sample data with which `npm run shot` draws the screens of the fashion competition, where players enter an outfit and
 * vote for the outfits of others.
 */
import { FashionCompetitionProxy } from '../../src/model/fashionCompetition/FashionCompetitionProxy';

const round = () => FashionCompetitionProxy.re.getFcInfo()?.round ?? 0;

export const FashionCompetitionView = () => undefined;
export const FashionCompetitionLikeView = () => [round()];
export const FashionCompetitionRankView = () => [1, round(), '长街灯影', '12/21 - 12/27'];
export const FashionCompetitionRankView$friends = () => [2, round(), '长街灯影', '12/21 - 12/27'];
