import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { type ChipsInputProps, ChipsInputView } from './ChipsInput.tsx';

const TagsInputView = (props: ChipsInputProps) => <ChipsInputView {...props} />;
TagsInputView.displayName = 'TagsInput';
TagsInputView.changes = ChipsInputView.changes;

/** A `ChipsInput` to which a design system can give a look of its own. */
export const TagsInput = asBaseComponent(TagsInputView);
