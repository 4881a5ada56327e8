/** What is painted for functions that are still to come. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/funcForeshow': {
    shop: is('poster', 618, 440, 'city:开市迎客'),
    soulmate: is('poster', 618, 440, 'garden:知己相逢'),
    welfare: is('poster', 618, 440, 'night:福利满堂'),
    vehicle: is('poster', 618, 440, 'river:车马行'),
    arena: is('poster', 618, 440, 'lacquer:一较高下'),
    pet: is('poster', 618, 440, 'garden:灵宠相随'),
    easyPass: is('poster', 618, 440, 'harbour:锦程万里'),
    fashionShow: is('poster', 618, 440, 'night:霓裳登台'),
    mihui: is('poster', 618, 440, 'river:蜜会良宵'),
    fashionCompetition: is('poster', 618, 440, 'city:时装大赛'),
    designWorkshop: is('poster', 618, 440, 'room:设计工坊'),
    guild: is('poster', 618, 440, 'harbour:同舟共济'),
  },
};
