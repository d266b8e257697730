/*
 * Reads an app definition's visitor mode flag, which is undefined without `env`.
 */
import type { AppDefinition } from '../modules/appDefinition.ts';

export class EnvUtils {
  constructor(private readonly services: Pick<AppDefinition, 'env'>) {}

  isVisitorModeEnabled = (): boolean | undefined => this.services.env?.visitorModeEnabled;
}
