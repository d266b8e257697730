/*
 * Shows the star rating with its defaults and with larger stars that fill faster.
 */
import { AnimatedFeedback } from './AnimatedFeedback.tsx';

export const Plain = () => <AnimatedFeedback />;
export const LargeAndFast = () => <AnimatedFeedback starSize={56} duration={500} />;
