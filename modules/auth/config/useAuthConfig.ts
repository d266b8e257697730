/*
 * Gives components the sign-in configuration, from the first render if it is already stored,
 * otherwise after an effect has loaded it.
 */
import { useEffect, useState } from 'react';
import { authConfigService } from './authConfigService.ts';

/** Loads the configuration if necessary. */
export function useAuthConfig() {
  const [appConfig, setAppConfig] = useState(authConfigService.getCurrentConfig);

  useEffect(() => {
    if (!appConfig) authConfigService.getConfigAsync().then(setAppConfig, console.error);
  }, [appConfig]);

  return { isLoading: !appConfig, appConfig };
}
