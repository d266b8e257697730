/*
 * Example tab controllers, each with a tab bar followed by its pages. They all go through
 * `Controlled`, which holds the index and feeds each reported change back. Tabs and pages belong
 * together by their order, so both lists have to stay in step.
 */
import { Text, TextField, View } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import { TabBar } from '../TabBar/TabBar.tsx';
import { TabController, type TabControllerProps } from './TabController.tsx';
import type { TabControllerBarProps } from './TabControllerBar.tsx';

/**
 * The fixed height gives pages with little content the same size.
 */
const Page = ({ children }: { children: ReactNode }) => <View style={{ height: 120, padding: 20 }}>{children}</View>;

/**
 * `selectedIndex` is only the starting index here. Without the state, the index passed down would
 * stay the same, and the controller would undo a swipe.
 */
function Controlled({ selectedIndex, ...props }: TabControllerProps) {
  const [current, setCurrent] = useState(selectedIndex);
  return <TabController {...props} selectedIndex={current} onChangeIndex={setCurrent} />;
}

/**
 * `bar` goes to the tab bar, the other props to the controller.
 */
const Example = ({ bar, ...props }: TabControllerProps & { bar?: TabControllerBarProps }) => (
  <Controlled {...props}>
    <TabController.TabBar {...bar}>
      <TabBar.Item label="Photos" />
      <TabBar.Item label="Notes" badgeProps={{ label: 3 }} />
      <TabBar.Item label="Files" />
    </TabController.TabBar>
    <Page>
      <Text>Twelve photos</Text>
    </Page>
    <Page>
      <TextField placeholder="Note" />
    </Page>
    <Page>
      <Text>No files yet</Text>
    </Page>
  </Controlled>
);

export const Plain = () => <Example />;
export const AsCarousel = () => <Example asCarousel selectedIndex={1} />;
export const Dark = () => <Example bar={{ darkTheme: true }} />;
/**
 * Builds tabs and pages from the same labels, so their order matches. As the third tab is
 * selected, there are pages to swipe to on both sides.
 */
export const Scrolling = () => {
  const labels = ['Orders', 'Customers', 'Invoices', 'Deliveries', 'Suppliers', 'Reports'];
  return (
    <Controlled asCarousel selectedIndex={2}>
      <TabController.TabBar>
        {labels.map((label) => (
          <TabBar.Item key={label} label={label} />
        ))}
      </TabController.TabBar>
      {labels.map((label) => (
        <Page key={label}>
          <Text>{label}</Text>
        </Page>
      ))}
    </Controlled>
  );
};
