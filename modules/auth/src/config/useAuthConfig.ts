import { useLayoutEffect, useState } from 'react';
import { authConfigService } from './authConfigService.ts';

/** Loads the configuration when needed. A screen's first drawing always counts as loading. */
export function useAuthConfig() {
  const [appConfig, setAppConfig] = useState(authConfigService.getCurrentConfig);
  const [isLoading, setIsLoading] = useState(true);

  useLayoutEffect(() => {
    setIsLoading(!appConfig);
    if (!appConfig) authConfigService.getConfigAsync().then(setAppConfig, console.error);
  }, [appConfig]);

  return { isLoading, appConfig };
}
