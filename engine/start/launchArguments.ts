import { device, screens } from '@vop/platform';

/** By name on Android; names and values in turn on iOS. */
let launchArguments: Record<string, string> | string[] = {};

/** End-to-end tests have the arguments read before the engine starts; the shipped app leaves them unread. */
export async function readLaunchArguments(): Promise<void> {
  launchArguments = await screens.getLaunchArgs();
}

/** The name counts with a hyphen before it, too. */
export function getLaunchArgument(name: string): string | undefined {
  const names = [name, `-${name}`];
  if (device.os === 'android') {
    const args = new Map(Object.entries(launchArguments));
    return names.map((key) => args.get(key)).find((value) => value !== undefined);
  }
  const args = Object.values(launchArguments);
  const position = args.findIndex((arg, index) => index % 2 === 0 && names.includes(arg));
  return position < 0 ? undefined : args[position + 1];
}
