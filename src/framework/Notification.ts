/** Message inside the client. It has a name, and may have data. */
export class Notification {
  constructor(
    private readonly name: string,
    private readonly body: any,
    private readonly type?: string,
  ) {}

  getName() {
    return this.name;
  }

  getBody<T = any>(): T {
    return this.body;
  }

  getType() {
    return this.type;
  }
}
