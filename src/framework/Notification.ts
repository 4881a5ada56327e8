/** A named message on its way through the facade. */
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
