/** Tab button at the bottom of screens that contain several features. */
import { CommonTagBtn2 } from './CommonTagBtn2';

export class CommonTagBtn9 extends CommonTagBtn2 {
  override $varName = 'CommonTagBtn9';
}
