import { type ImageSource, Thumbnail } from '@vop/controls';
import { CoveredContext, whenIdle } from '@vop/platform';
import { useContext, useEffect, useState } from 'react';

/** Renders after the list that contains it, because flags take longer to draw than the rest of the list. */
export function CountryFlag({ source }: { source?: ImageSource }) {
  const [isDue, setDue] = useState(false);
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (!isCovered) whenIdle(500).then(() => setDue(true), console.error);
  }, [isCovered]);
  return <Thumbnail outline={false} source={isDue ? source : undefined} />;
}
