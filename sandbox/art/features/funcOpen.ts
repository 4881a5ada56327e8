/** Placeholder pictures that announce new features of the game to the player, drawn by code. */
import type { FunctionOpenRef } from '../../../src/core/config/FunctionOpenRefMgr';
import { table } from '../../tables';
import { type Column, type Composed, is, type Pictures } from '../looks';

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
    wishTree: is('poster', 618, 440, 'garden:许愿成真:wishTree'),
    farm: is('poster', 618, 440, 'garden:春种秋收:sprout'),
    manor: is('poster', 618, 440, 'garden:自家庄园:court'),
    investor: is('poster', 618, 440, 'city:投石问路:contract'),
    stall: is('poster', 618, 440, 'city:摆摊迎客:booth'),
    silkRoad: is('poster', 618, 440, 'river:丝路驼铃:map'),
    supper: is('poster', 618, 440, 'night:百味工坊:steamer'),
    temple: is('poster', 618, 440, 'lacquer:五路财神:statue'),
    kfStall: is('poster', 618, 440, 'city:跨城摆摊:booth'),
    invest: is('poster', 618, 440, 'harbour:商战四方:gate'),
  },
};

export const columns: readonly Column[] = [['FunctionForeshowRef', 'pic', 'ui/system/icon/*.png']];

/**
 * Features that are announced in a dialog when the player unlocks them. Icons in this dialog are larger than those on
 * the city screen.
 */
const presented = table<FunctionOpenRef>('FunctionOpenRef').filter(({ dialog }) => dialog);

export const composed: Composed = { 'ui/system/icon/*.png': presented.map(({ icon, icon2 }) => icon || icon2) };
