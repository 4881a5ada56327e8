/** Values of the field `diyType` in messages to the native shell. */
export const SDK_DIY_TYPE = {
  HTTPDNS: 'httpdns',
  AuthCode: 'AuthCode',
  BIND_PHONE: 'BindPhone',
  BIND_PHONE_CHECK: 'BindPhoneCheck',
} as const;
