import type { Plugin } from 'vite';
export declare const root: string;
/**
 * The import of a picture file gives a number, as on a phone: the picture is registered with its address and
 * size, and its bytes stay out of the script until it is shown.
 */
export declare function pictures(): Plugin;
/** What every build that draws React Native components shares. */
export declare const nativeConfig: {
  resolve: {
    alias: {
      find: RegExp;
      replacement: string;
    }[];
  };
  plugins: Plugin<any>[];
};
