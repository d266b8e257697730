import type { AppDefinition } from '../modules/appDefinition.ts';

export class EnvUtils {
  private readonly env: AppDefinition['env'];

  constructor({ env }: Pick<AppDefinition, 'env'>) {
    this.env = env;
  }

  isVisitorModeEnabled = (): boolean | undefined => this.env?.visitorModeEnabled;
}
