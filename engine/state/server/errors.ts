/** The sign-in is not, or no longer, valid. */
export class UnauthorizedError extends Error {
  override readonly name = 'UnauthorizedError';

  constructor(url: string) {
    super(`${url} Unauthorized`);
  }
}

/** The business does not exist, or is not the user's. */
export class InvalidBusinessIdError extends Error {
  override readonly name = 'InvalidMetaSiteError';

  constructor(url: string) {
    super(`${url} Invalid Business Id`);
  }
}

/** Whether the server refuses the user, or the business for this user. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof UnauthorizedError || error instanceof InvalidBusinessIdError;

/** The server's answer is no JSON. */
export class ResponseParsingError extends Error {
  override readonly name = 'ResponseParsingError';

  constructor(url: string, cause: unknown) {
    super(`${url} response json parse error: ${cause}`, { cause });
  }
}

export const httpStatusError = (url: string, status: number) => new Error(`Error from${url}: HTTP status ${status}`);
