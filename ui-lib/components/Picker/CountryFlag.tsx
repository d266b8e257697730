import { type ImageSource, Thumbnail } from '@vop/controls';
import { CoveredContext, whenIdle } from '@vop/platform';
import { useContext, useEffect, useState } from 'react';

/** A flag in a list. Drawing flags takes longer than drawing the list itself, which therefore goes first. */
export function CountryFlag({ source }: { source?: ImageSource }) {
  const [isDue, setDue] = useState(false);
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (!isCovered) whenIdle(500).then(() => setDue(true), console.error);
  }, [isCovered]);
  return <Thumbnail outline={false} source={isDue ? source : undefined} />;
}
