/** Results of a call, as the platforms' own scripts name them. */
export const SDKParams = { FAIL: 'fail', SUCESS: 'success' } as const;
