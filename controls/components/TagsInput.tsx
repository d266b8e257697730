import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { type ChipsInputProps, ChipsInputView } from './ChipsInput.tsx';

const TagsInputView = (props: ChipsInputProps) => <ChipsInputView {...props} />;
TagsInputView.displayName = 'TagsInput';
TagsInputView.changes = ChipsInputView.changes;

/** A `ChipsInput` with theme presets of its own. */
export const TagsInput = asBaseComponent(TagsInputView);
