/*
 * Sample charts: a single bar with and without a title, and rows of several bars.
 */
import { Colors } from '@vop/controls';
import { BarChart } from './BarChart.tsx';

export const Defaults = () => <BarChart segments={[{ value: 62.5 }]} />;
export const Single = () => <BarChart segments={[{ value: 62.5, title: 'Orders paid' }]} />;
export const Full = () => <BarChart segments={[{ value: 100, title: 'Orders paid', color: Colors.green30 }]} />;
/**
 * These add up to 95.5, so the last 4.5% of the row stays empty.
 */
export const Stacked = () => (
  <BarChart
    segments={[
      { value: 50 },
      { value: 30, color: Colors.green30 },
      { value: 12.5, color: Colors.orange30 },
      { value: 3, color: Colors.red30 },
    ]}
  />
);
/**
 * Adds up to exactly 100. The last bars are so narrow that their labels have to move aside.
 */
export const Small = () => (
  <BarChart
    segments={[
      { value: 60 },
      { value: 25, color: Colors.green30 },
      { value: 5, color: Colors.orange30 },
      { value: 4, color: Colors.red30 },
      { value: 3, color: Colors.yellow30 },
      { value: 2, color: Colors.violet70 },
      { value: 1, color: Colors.grey30 },
    ]}
  />
);
