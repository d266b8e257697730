import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { TextField, type TextFieldProps } from './TextField/TextField.tsx';

export type TextAreaProps = Omit<TextFieldProps, 'multiline'>;

const TextAreaView = (props: TextAreaProps) => <TextField numberOfLines={3} {...props} multiline />;
TextAreaView.displayName = 'TextArea';

/** A field for a longer text, three lines high at first. */
export const TextArea = asBaseComponent(TextAreaView);
