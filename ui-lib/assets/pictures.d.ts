/**
 * A plain import of a picture is typed as a number, one with a `?url` query as a string.
 */
declare module '*.svg' {
  const picture: number;
  export default picture;
}

declare module '*.svg?url&inline' {
  const address: string;
  export default address;
}

declare module '*.webp?url&no-inline' {
  const address: string;
  export default address;
}

declare module '*.png' {
  const picture: number;
  export default picture;
}
