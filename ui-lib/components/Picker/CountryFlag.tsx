import { type ImageSource, Thumbnail } from '@vop/controls';
import { whenIdle } from '@vop/platform';
import { useEffect, useState } from 'react';

/** A flag in a list. Drawing flags takes longer than drawing the list itself, which therefore goes first. */
export function CountryFlag({ source }: { source?: ImageSource }) {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    whenIdle(500).then(() => setDue(true), console.error);
  }, []);
  return <Thumbnail outline={false} source={isDue ? source : undefined} />;
}
