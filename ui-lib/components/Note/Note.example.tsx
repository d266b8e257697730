/*
 * Renders the note with its defaults, in each type, with an author and two extra texts, with a
 * text repeated six times, and with a title alone. `Types` iterates over `Note.types`, so a new
 * type appears here by itself.
 */
import { Assets, Spacings, View } from '@vop/controls';
import { Note } from './Note.tsx';

const text = 'The customer wants the sunflower a little larger.';
const user = { name: 'Ann Lee', imageSource: Assets.illustrations.defaultAvatar };

export const Defaults = () => <Note text={text} />;
export const Types = () => (
  <View style={{ gap: Spacings.s3 }}>
    {Object.values(Note.types).map((type) => (
      <Note key={type} type={type} text={text} />
    ))}
  </View>
);
export const WithAuthor = () => (
  <Note title="Second draft" text={text} user={user} extraContent={['Today', '2 replies']} />
);
export const Long = () => <Note text={`${text} `.repeat(6)} extraContent="Today" />;
export const TitleOnly = () => <Note title="Second draft" />;
