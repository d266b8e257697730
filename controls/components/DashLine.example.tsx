/*
 * Shows the default dashes, round dots and a vertical line.
 */
import { DashLine } from './DashLine.tsx';

export const Dashed = () => <DashLine />;
export const Dotted = () => <DashLine dashLength={6} dashThickness={6} dashGap={6} dashStyle={{ borderRadius: 3 }} />;
export const Vertical = () => <DashLine style={{ flexDirection: 'column', height: 80 }} dashThickness={2} />;
