/** Reason why the sandbox can't start, if the engineer can remove it. `npm start` prints only the message. */
export class StartError extends Error {}
