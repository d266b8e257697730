/*
 * Connects a search field to the picker's modal.
 */
import { Constants, type PickerModalProps } from '@vop/controls';
import { throttle } from 'es-toolkit';
import { useEffect, useState } from 'react';
import { Dividers } from '../../style/shadows.ts';
import { SearchInput } from '../SearchInput/SearchInput.tsx';
import type { SearchInputProps } from '../SearchInput/searchInputProps.ts';

interface PickerSearchProps extends SearchInputProps {
  modal: PickerModalProps;
}

/** Filters the rows, throttled for fast typing. */
export function PickerSearch({ modal, ...props }: PickerSearchProps) {
  const [change] = useState(() => throttle(modal.onSearchChange, 200));
  useEffect(() => {
    // The cleanup runs when the modal closes or unmounts, and drops a call that is still waiting.
    // Without it, the last typed text could filter the list after closing.
    if (modal.visible) return () => change.cancel();
  }, [modal.visible, change]);
  return (
    <SearchInput
      style={Dividers.d10}
      onChangeText={change}
      autoCorrect={false}
      autoFocus={Constants.isIOS}
      {...props}
    />
  );
}
