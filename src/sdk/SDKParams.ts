/** How channels' own scripts name the outcome of a call. */
export const SDKParams = { FAIL: 'fail', SUCESS: 'success' } as const;
