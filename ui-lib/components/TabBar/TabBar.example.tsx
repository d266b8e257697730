/*
 * Example tab bars: plain, dark, scrolling, with icons and with a business theme. None of them
 * handles changes, so the bar itself keeps track of the selected tab after a press.
 */
import { Assets } from '@vop/controls';
import { ThemeView } from '../../style/ThemeView.tsx';
import { TabBar, type TabBarProps } from './TabBar.tsx';

const { general } = Assets.icons;

const Example = (props: TabBarProps) => (
  <TabBar {...props}>
    <TabBar.Item label="Photos" />
    <TabBar.Item label="Videos" badgeProps={{ label: 3 }} />
    <TabBar.Item label="Files" />
  </TabBar>
);

export const Plain = () => <Example />;
export const Dark = () => <Example darkTheme selectedIndex={1} />;
/**
 * Starts at "Suppliers", far enough along for a narrow bar to have to scroll to it.
 */
export const Scrolling = () => (
  <TabBar selectedIndex={4}>
    {['Orders', 'Customers', 'Invoices', 'Deliveries', 'Suppliers', 'Reports'].map((label) => (
      <TabBar.Item key={label} label={label} />
    ))}
  </TabBar>
);
/**
 * The search tab has no label, so `accessibilityLabel` gives it a name. "Add" can be pressed but
 * doesn't become selected.
 */
export const WithIcons = () => (
  <TabBar>
    <TabBar.Item icon={general.search} accessibilityLabel="Search" />
    <TabBar.Item icon={general.mail} label="Mail" showDivider />
    <TabBar.Item icon={general.plus} label="Add" ignore />
  </TabBar>
);
export const BusinessTheme = () => (
  <ThemeView themeId="bakery">
    <TabBar useCustomTheme>
      <TabBar.Item useCustomTheme label="Menu" />
      <TabBar.Item useCustomTheme label="Hours" />
    </TabBar>
  </ThemeView>
);
