import { device, screens } from '@vop/platform';

/** A record on Android, alternating names and values on iOS. */
let launchArguments: Record<string, string> | string[] = {};

/** Only called in end-to-end tests, before the engine starts. The released app ignores launch arguments. */
export async function readLaunchArguments(): Promise<void> {
  launchArguments = await screens.getLaunchArgs();
}

/** Also finds the name with a hyphen before it. */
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
