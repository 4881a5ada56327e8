/** Paying. */
export const PayTipsDialog = () => ['', () => {}];

export const FakePayView = () => 6;
