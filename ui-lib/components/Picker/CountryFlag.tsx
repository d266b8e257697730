import { type ImageSource, Thumbnail } from '@vop/controls';
import { CoveredContext, whenIdle } from '@vop/platform';
import { useContext, useEffect, useState } from 'react';

/** Renders after the list that contains it, because flags take longer to draw than the rest of the list. */
export function CountryFlag({ source }: { source?: ImageSource }) {
  const [isReady, setReady] = useState(false);
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (!isCovered) whenIdle(500).then(() => setReady(true), console.error);
  }, [isCovered]);
  return <Thumbnail outline={false} source={isReady ? source : undefined} />;
}
