/*
 * Shows the dots as buttons, as a mere indicator, with a larger current dot and with a limit on
 * the dots shown.
 */
import { useState } from 'react';
import { PageControl, type PageControlProps } from './PageControl.tsx';

function Example(props: Partial<PageControlProps>) {
  const [page, setPage] = useState(2);
  return <PageControl numOfPages={4} currentPage={page} onDotPress={setPage} {...props} />;
}

export const Pressable = () => <Example />;
/**
 * The explicit `undefined` overrides the handler that `Example` sets.
 */
export const Indicator = () => <Example onDotPress={undefined} color="#2b5ff5" />;
export const Growing = () => <Example growCurrent />;
export const Limited = () => <Example numOfPages={12} limitShownPages />;
