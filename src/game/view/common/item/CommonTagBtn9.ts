/** The tab of a hub's bottom row. */
import { CommonTagBtn2 } from './CommonTagBtn2';

export class CommonTagBtn9 extends CommonTagBtn2 {
  override $varName = 'CommonTagBtn9';
}
