import { NativeComponents } from '@vop/platform';

/** Asks iOS to keep the app running for a while after the user has left it. */
export function createBackgroundTask() {
  const { iOSBackgroundTask } = NativeComponents;
  let task: Promise<number> | undefined;
  return {
    begin() {
      if (task) return;
      task = iOSBackgroundTask.begin();
      task.catch(console.error);
    },
    end() {
      task?.then(iOSBackgroundTask.end).catch(() => {});
      task = undefined;
    },
  };
}
