/** Paths of large backgrounds, which are in another folder if the client runs as a mini-game. */
import { host } from '../../framework/host';

type Name = string | number;

export class BigResPathUtils {
  private static _path = 'ui';
  private static _path1 = 'single';
  private static _jpg = 'jpg';
  private static _png = 'png';

  /** Chooses the folders, depending on whether the client runs as a mini-game. Called once at startup. */
  static init() {
    [BigResPathUtils._path, BigResPathUtils._path1] = host.isMiniGame ? ['wx', 'wx'] : ['ui', 'single'];
    [BigResPathUtils._jpg, BigResPathUtils._png] = ['jpg', 'png'];
  }

  /** Switches to compressed textures. Called in mini-games on iOS. */
  static enableIosPvr() {
    BigResPathUtils._jpg = BigResPathUtils._png = 'pvr';
  }

  static getIndustrySceneBg() {
    return `${BigResPathUtils._path1}/bg/industryBg.jpg`;
  }

  static getMainShopBg(n: Name) {
    return `${BigResPathUtils._path}/bg/mainshop_bg_${n}.${BigResPathUtils._jpg}`;
  }

  static getMainHallBg(n: Name) {
    return `${BigResPathUtils._path}/bg/maincity_bg_${n}.${BigResPathUtils._jpg}`;
  }

  static getMainHallBoat() {
    return `${BigResPathUtils._path}/bg/maincity_building_xml.png`;
  }

  static getHomeBg(n: Name) {
    return `${BigResPathUtils._path}/bg/mainhome_${n}.${BigResPathUtils._jpg}`;
  }

  static getBuildingPath(name: Name) {
    return `${BigResPathUtils._path}/bg/${name}.${BigResPathUtils._png}`;
  }

  static getManorBg(n: Name) {
    return `${BigResPathUtils._path1}/manor/bg_0${n}.jpg`;
  }

  static getMainlineMapBg(name: Name) {
    return `${BigResPathUtils._path}/bg/${name}.jpg`;
  }

  static getMainlineBuilding(n: Name) {
    return `${BigResPathUtils._path}/mapHouse/map_house_${n}.png`;
  }

  static getSilkRoadMapBg(n: Name) {
    return `${BigResPathUtils._path}/bg/sczl_${n}.jpg`;
  }

  static getGuildNoctivagantBg() {
    return `${BigResPathUtils._path}/bg/shyy.jpg`;
  }

  static getFarmBg() {
    return `${BigResPathUtils._path1}/farm/zyxt.jpg`;
  }
}
