/*
 * Shows the action sheet in its different layouts, each behind a button that opens it. A shared
 * wrapper holds the open state, so the exported examples pass just the content of their sheets.
 */
import { Assets, Button } from '@vop/controls';
import { useState } from 'react';
import { ActionSheet, type ActionSheetProps } from './ActionSheet.tsx';

const { general } = Assets.icons;

/**
 * Spreads the caller's props first, so its own `visible` and `onDismiss` win. Setting the state to
 * false in `onDismiss` is what keeps the sheet from opening again.
 */
function Example(props: ActionSheetProps) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button size="medium" label="Open" style={{ alignSelf: 'flex-start' }} onPress={() => setVisible(true)} />
      <ActionSheet {...props} visible={visible} onDismiss={() => setVisible(false)} />
    </>
  );
}

/**
 * The order matters, because `List` points to these rows by index: 0 is Share and 3 is Delete.
 */
const options = [
  { label: 'Share', icon: general.share },
  { label: 'Download', icon: general.download },
  { label: 'Rename', icon: general.edit },
  { label: 'Delete', icon: general.exit },
];

export const List = () => (
  <Example
    options={options}
    prominentButtonIndex={0}
    destructiveButtonIndex={3}
    pannableHeaderProps={{ title: 'Sunflower Bakery' }}
  />
);
export const WithMessage = () => (
  <Example options={options} pannableHeaderProps={{ title: 'Sunflower Bakery', message: 'What do you want to do?' }} />
);
export const WithoutHeader = () => <Example options={options} useSmallItems />;
/**
 * Section headers count in the indexes, so 'A to Z' has index 1 and 'Newest first' has index 4.
 */
export const Sections = () => (
  <Example
    pannableHeaderProps={{ title: 'Sort' }}
    options={[
      { isSectionHeader: true, label: 'By name', buttonProps: { label: 'Reset' } },
      { label: 'A to Z' },
      { label: 'Z to A' },
      { isSectionHeader: true, label: 'By date' },
      { label: 'Newest first' },
      { label: 'Oldest first' },
    ]}
    footerCheckbox={{ label: 'Remember this', value: true }}
  />
);
/**
 * Thirty rows, from 'Option 1' to 'Option 30', to show the sheet with more options than usually
 * fit.
 */
export const Long = () => (
  <Example
    pannableHeaderProps={{ title: 'Choose one' }}
    options={Array.from({ length: 30 }, (_, index) => ({ label: `Option ${index + 1}` }))}
  />
);
export const Grid = () => (
  <Example
    pannableHeaderProps={{ title: 'Share with' }}
    gridOptions={[
      { title: 'Mail', iconSource: general.mail },
      { title: 'Chat', iconSource: general.liveChat },
      { title: 'Map', iconSource: general.location },
      { title: 'Save to this device', iconSource: general.download },
    ]}
  />
);
