/*
 * Shows the progress line without a value, at 50 and at 100.
 */
import { ProgressBarNew } from './ProgressBarNew.tsx';

export const Plain = () => <ProgressBarNew />;
export const Halfway = () => <ProgressBarNew progress={50} />;
export const Done = () => <ProgressBarNew progress={100} />;
