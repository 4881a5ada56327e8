/**
 * iPhones with a notch or another cutout in the display, and their screen sizes in pixels. The client recognises them
 * by the size.
 */

class IPhone {
  constructor(
    readonly name: string,
    readonly width: number,
    readonly height: number,
  ) {}

  /** Returns true if a web page of this height, in CSS pixels, is as high as the screen of this iPhone. */
  equalHeight(pixelRatio: number, clientHeight: number) {
    return this.height === clientHeight * pixelRatio;
  }

  toPRWidth(ratio: number) {
    return this.width / ratio;
  }

  toPRHeight(ratio: number) {
    return this.height / ratio;
  }
}

export const IPhoneLingDong = [new IPhone('IPhone14Pro', 1179, 2556), new IPhone('IPhone14ProMax', 1290, 2796)];

export const IPhoneFringes = [
  new IPhone('IPhoneX', 1125, 2436),
  new IPhone('IPhoneXS', 1125, 2436),
  new IPhone('IPhoneXR', 828, 1792),
  new IPhone('IPhoneXSMax', 1242, 2688),
  new IPhone('IPhone11', 828, 1792),
  new IPhone('IPhone11Pro', 1125, 2436),
  new IPhone('IPhone11ProMax', 1242, 2688),
  new IPhone('IPhone12Mini', 1080, 2340),
  new IPhone('IPhone12', 1080, 2340),
  new IPhone('IPhone12Pro', 1170, 2532),
  new IPhone('IPhone12ProMax', 1284, 2778),
  new IPhone('IPhone13Mini', 1080, 2340),
  new IPhone('IPhone13/13Pro/14', 1170, 2532),
  new IPhone('IPhone13ProMax', 1284, 2778),
  new IPhone('IPhone14Plus', 1284, 2778),
];
