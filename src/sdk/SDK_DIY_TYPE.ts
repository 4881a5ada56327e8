/** Messages to the native shell that bear a kind of their own. */
export const SDK_DIY_TYPE = {
  HTTPDNS: 'httpdns',
  AuthCode: 'AuthCode',
  BIND_PHONE: 'BindPhone',
  BIND_PHONE_CHECK: 'BindPhoneCheck',
} as const;
