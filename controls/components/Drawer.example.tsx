/*
 * Shows a swipeable row with buttons at both sides, with an icon button at one side only, and with
 * light button colors.
 */
import { Assets } from '../foundation/Assets.ts';
import { Drawer, type DrawerProps } from './Drawer.tsx';
import { ListItem } from './ListItem.tsx';
import { Text } from './Text.tsx';

const Example = (props: DrawerProps) => (
  <Drawer {...props}>
    <ListItem>
      <Text>Two loaves of rye for Ada</Text>
    </ListItem>
  </Drawer>
);

export const Plain = () => (
  <Example leftItem={{ label: 'Done' }} rightItems={[{ label: 'Later' }, { label: 'Delete' }]} />
);
export const OneSide = () => <Example rightItems={[{ icon: Assets.icons.x, accessibilityLabel: 'Delete' }]} />;
/**
 * Both backgrounds are light, so this shows which foreground `Colors.getReadable` picks for each
 * button.
 */
export const PaleColors = () => (
  <Example
    leftItem={{ label: 'Done', background: '#ffe066' }}
    rightItems={[{ label: 'Delete', background: '#ffd6d6' }]}
  />
);
