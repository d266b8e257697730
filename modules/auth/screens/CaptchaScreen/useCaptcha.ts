import { useCallback, useState } from 'react';

/** The captcha's token. A new one is there a turn later, once the captcha screen has finished. */
export function useCaptcha() {
  const [token, setToken] = useState<string>();
  const setTokenLater = useCallback((value?: string) => void setTimeout(() => setToken(value)), []);
  return [token, setTokenLater] as const;
}
