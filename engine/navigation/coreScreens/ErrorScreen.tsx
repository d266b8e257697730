import { ErrorScreen as FullPageError } from '@vop/ui-lib';
import { coreTestIds } from '../coreTestIds.ts';
import { coreI18n } from '../strings/coreI18n.ts';

interface ErrorScreenProps {
  /** Only reported, not shown. */
  reason: string;
  onRefresh(): Promise<void>;
}

export function ErrorScreen({ reason, onRefresh }: ErrorScreenProps) {
  const refresh = () => void onRefresh().catch(console.error);
  return (
    <FullPageError
      ctaText={coreI18n.i18n('ERROR_SCREEN_REFRESH_CTA')}
      onCTA={refresh}
      onConnectionChange={(isConnected) => {
        if (isConnected) refresh();
      }}
      module="core"
      reason={reason}
      testID={coreTestIds.ERROR_SCREEN}
    />
  );
}
