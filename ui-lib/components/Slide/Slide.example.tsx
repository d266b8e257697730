/*
 * Previews `Slide` with its default texts, with real ones, with a picture above them, with another
 * alignment and color, and with long texts.
 */
import { Assets, Colors, Image } from '@vop/controls';
import { Slide } from './Slide.tsx';

const { coverPlaceholder } = Assets.illustrations;
const texts = { message: 'A logo in minutes', description: 'Answer a few questions, and choose what you like best.' };

export const Defaults = () => <Slide />;
export const TextsOnly = () => <Slide {...texts} />;
export const WithPicture = () => (
  <Slide {...texts}>
    <Image source={coverPlaceholder} style={{ width: '100%', height: 160 }} />
  </Slide>
);
export const AtStart = () => <Slide {...texts} textAlign="auto" messageColor={Colors.primary} />;
/**
 * Repeats the texts to exercise the limits of two lines for the message and three for the
 * description.
 */
export const LongTexts = () => (
  <Slide message={`${texts.message}, `.repeat(6)} description={`${texts.description} `.repeat(4)} />
);
