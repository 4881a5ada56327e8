/** Request to the operator's web server that has no reply yet. */
import type { HttpRequest } from '../../engine/HttpRequest';

export interface HttpRequestRecord {
  index: number;
  /** Time of the last attempt, by the engine's clock. */
  startTime: number;
  /** How often the request was sent again. */
  retryCount: number;
  xhr: HttpRequest;
  url: string;
  /** Form fields as URL-encoded text. Each attempt sends the same text. */
  body: string;
  resolve: (reply: any) => void;
  reject: () => void;
  showLoading: boolean;
}
