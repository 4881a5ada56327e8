/** What is painted for functions that are still to come. */
import { type Column, is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/funcForeshow': {
    shop: is('poster', 618, 440, 'city:开市迎客:shop'),
    soulmate: is('poster', 618, 440, 'garden:知己相逢:companions'),
    welfare: is('poster', 618, 440, 'night:福利满堂:fortune'),
    vehicle: is('poster', 618, 440, 'river:车马行:vehicle'),
    arena: is('poster', 618, 440, 'lacquer:一较高下:fighters'),
    pet: is('poster', 618, 440, 'garden:灵宠相随:pets'),
    easyPass: is('poster', 618, 440, 'harbour:锦程万里:journeyToken'),
    fashionShow: is('poster', 618, 440, 'night:霓裳登台:suits'),
    mihui: is('poster', 618, 440, 'river:蜜会良宵:honey'),
    fashionCompetition: is('poster', 618, 440, 'city:时装大赛:suits'),
    designWorkshop: is('poster', 618, 440, 'room:设计工坊:designs'),
    guild: is('poster', 618, 440, 'harbour:同舟共济:guild'),
  },
};

export const columns: readonly Column[] = [['FunctionForeshowRef', 'pic', 'ui/system/icon/*.png']];
