import { AnimatedFeedback } from './AnimatedFeedback.tsx';

export const Plain = () => <AnimatedFeedback />;
export const LargeAndQuick = () => <AnimatedFeedback starSize={56} duration={500} />;
