/** The user isn't signed in, or the session has expired. */
export class UnauthorizedError extends Error {
  override readonly name = 'UnauthorizedError';

  constructor(url: string) {
    super(`${url} Unauthorized`);
  }
}

/** The business doesn't exist or doesn't belong to the user. */
export class InvalidBusinessIdError extends Error {
  override readonly name = 'InvalidMetaSiteError';

  constructor(url: string) {
    super(`${url} Invalid Business Id`);
  }
}

/** Whether the server has refused the user or the business. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof UnauthorizedError || error instanceof InvalidBusinessIdError;

/** The server's response isn't valid JSON. */
export class ResponseParsingError extends Error {
  override readonly name = 'ResponseParsingError';

  constructor(url: string, cause: unknown) {
    super(`${url} response json parse error: ${cause}`, { cause });
  }
}

export const httpStatusError = (url: string, status: number) => new Error(`Error from${url}: HTTP status ${status}`);
