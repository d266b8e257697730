import { ErrorScreen as FullPageError } from '@vop/ui-lib';
import { coreTestIds } from '../coreTestIds.ts';
import { coreI18n } from '../strings/coreI18n.ts';

interface ErrorScreenProps {
  /** Reported, not shown. */
  reason: string;
  onRefresh(): void;
}

export function ErrorScreen({ reason, onRefresh }: ErrorScreenProps) {
  return (
    <FullPageError
      ctaText={coreI18n.i18n('ERROR_SCREEN_REFRESH_CTA')}
      onCTA={onRefresh}
      onConnectionChange={(isConnected) => {
        if (isConnected) onRefresh();
      }}
      module="core"
      reason={reason}
      testID={coreTestIds.ERROR_SCREEN}
    />
  );
}
