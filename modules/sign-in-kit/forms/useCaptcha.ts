import { useCallback, useState } from 'react';

/** The captcha's token. Sets new ones with a delay, so that the captcha screen can close first. */
export function useCaptcha() {
  const [token, setToken] = useState<string>();
  const setTokenLater = useCallback((value?: string) => void setTimeout(() => setToken(value)), []);
  return [token, setTokenLater] as const;
}
