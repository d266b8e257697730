/*
 * Renders a `TextField` that is fixed to multiple lines.
 */
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { TextField, type TextFieldProps } from './TextField/TextField.tsx';

export type TextAreaProps = Omit<TextFieldProps, 'multiline'>;

/**
 * Callers can replace `numberOfLines`, which comes before the spread, but not `multiline`, which
 * comes after it.
 */
const TextAreaView = (props: TextAreaProps) => <TextField numberOfLines={3} {...props} multiline />;
TextAreaView.displayName = 'TextArea';

/** A multi-line text field, initially three lines high. */
export const TextArea = asBaseComponent(TextAreaView);
