import { SegmentedControl } from './SegmentedControl.tsx';

const itemsOf = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

export const Plain = () => <SegmentedControl accessibilityLabel="Shown time" items={itemsOf('Day', 'Week', 'Month')} />;
export const FromTheLast = () => (
  <SegmentedControl accessibilityLabel="View" items={itemsOf('List', 'Map')} value="Map" />
);
export const LongLabels = () => (
  <SegmentedControl accessibilityLabel="Order" items={itemsOf('Newest first', 'Most sold this month', 'Price')} />
);
