/*
 * Turns `avatar` props into the `renderAvatar` callback that `PlainLabel` takes, so the label
 * dictates the avatar's size and margins.
 */
import { memo } from 'react';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';
import { presets } from './labelPresets.ts';
import { LabelSize, PlainLabel, type PlainLabelProps } from './PlainLabel.tsx';

export { LabelSize };

export interface LabelProps extends Omit<PlainLabelProps, 'renderAvatar'> {
  avatar?: AvatarProps;
}

/**
 * `size` comes after the spread, so the label's value wins, while `containerStyle` and
 * `accessibilityLabel` in `avatar` replace the defaults set here.
 */
const LabelView = ({ avatar, ...props }: LabelProps) => (
  <PlainLabel
    {...props}
    renderAvatar={
      avatar &&
      ((size, margins) => (
        <Avatar accessibilityLabel={props.text ? '' : undefined} containerStyle={margins} {...avatar} size={size} />
      ))
    }
  />
);

/** A small tag with a word or two. */
export const Label = Object.assign(memo(LabelView), { displayName: 'Label', sizes: LabelSize, presets });
