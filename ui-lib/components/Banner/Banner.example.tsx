/*
 * Shows banners in their message types, both as blocks and inline, with titles, a picture and long
 * texts.
 */
import { Assets, Spacings, View } from '@vop/controls';
import { Banner, type BannerProps } from './Banner.tsx';

const { general } = Assets.icons;
const message = 'Your trial ends in three days.';
const press = () => {};

/**
 * Takes `WARNING` and `ERROR` out, so `types` holds just the remaining ones. Passing `WARNING`
 * logs a deprecation message.
 */
const { WARNING, ERROR, ...types } = Banner.messageTypes;
/**
 * `props` come last, so an example can replace the shared message or handler.
 */
const InAllColors = (props: BannerProps) => (
  <View style={{ gap: Spacings.s2 }}>
    {Object.values(types).map((type) => (
      <Banner key={type} messageType={type} message={message} onPress={press} {...props} />
    ))}
  </View>
);

export const Defaults = () => <Banner message={message} />;
export const Types = () => <InAllColors icon={general.time} actionLabel="Upgrade" />;
export const Inline = () => <InAllColors inline icon={general.time} link actionLabel="Upgrade" />;
export const WithTitle = () => (
  <Banner title="Last days" message={message} icon={general.time} showDismiss showNext onPress={press} />
);
export const InlineWithTitle = () => (
  <Banner inline title="Last days" message={message} icon={general.time} showDismiss showNext onPress={press} />
);
export const WithPicture = () => <Banner message={message} image={Assets.illustrations.defaultAvatar} />;
/**
 * The space after each copy keeps the repeated sentences apart.
 */
export const LongTexts = () => (
  <Banner message={`${message} `.repeat(4)} actionLabel="Upgrade to the yearly plan" onPress={press} />
);
