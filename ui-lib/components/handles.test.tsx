/*
 * Checks that a component's handle stays stable when its owner renders again. Owner stores the
 * handle in state, so receiving one causes a render; a component that built a new handle each time
 * would keep that cycle going.
 */
import { Assets } from '@vop/controls';
import { VideoView } from '@vop/platform';
import { type ReactNode, type Ref, useState } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../preview.ts';
import { Chat } from './Chat/Chat.ts';
import { InAppNotification } from './InAppNotification/InAppNotification.tsx';
import { LottieAnimation } from './LottieAnimation/LottieAnimation.tsx';

/** Keeps the handle in its state, so it renders again with every new one. */
function Owner({ renderWith }: { renderWith(ref: Ref<any>): ReactNode }) {
  // React keeps the setter's identity across renders, so the ref itself gives no reason to detach
  // and attach again.
  const [handle, setHandle] = useState<object | null>(null);
  return (
    <>
      {renderWith(setHandle)}
      <output>{handle ? 'Ready' : 'Waiting'}</output>
    </>
  );
}

test.each<[string, (ref: Ref<any>) => ReactNode]>([
  ['a notification', (ref) => <InAppNotification ref={ref} message="Three loaves" />],
  ['an animation', (ref) => <LottieAnimation ref={ref} source={Assets.animations.loaderProgress} style={{}} />],
  ['a video', (ref) => <VideoView ref={ref} paused source={{ uri: 'data:video/webm,' }} />],
  ['a chat bubble', (ref) => <Chat.MessageBubble ref={ref} message="Three loaves" />],
])('%s accepts a state setter as `ref` without rendering forever', async (_name, renderWith) => {
  const { getByRole } = await render(<Owner renderWith={renderWith} />);
  // An `output` element has the implicit role `status`. An endless cycle would end in React's
  // update depth error instead of this text.
  await expect.element(getByRole('status')).toHaveTextContent('Ready');
});
