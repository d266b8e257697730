import type { AppDefinition } from './appDefinition.ts';

export class EnvUtils {
  private readonly env: AppDefinition['env'];

  constructor({ env }: Pick<AppDefinition, 'env'>) {
    this.env = env;
  }

  isVisitorModeEnabled = (): boolean | undefined => this.env?.visitorModeEnabled;
}
