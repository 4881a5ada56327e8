/** A call to the operator's back end that waits for its answer. */
import type { HttpRequest } from '../../engine/HttpRequest';

export interface HttpRequestRecord {
  index: number;
  /** The engine's clock when it was last sent. */
  startTime: number;
  /** How often it was sent again. */
  retryCount: number;
  xhr: HttpRequest;
  url: string;
  /** The form that goes out, the same each time. */
  body: string;
  resolve: (reply: any) => void;
  reject: () => void;
  showLoading: boolean;
}
