/** The browser that `scripts/setup.mjs --browser` found. */
export declare const browserPath: () => string;
/** Keeps the browser from looking for hosts that no test needs. */
export declare const browserArgs: string[];
