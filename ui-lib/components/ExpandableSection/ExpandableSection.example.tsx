/*
 * Previews of a section that opens and closes, once with its own state and twice with the state
 * held by the parent.
 */
import { Text, TextField, View } from '@vop/controls';
import { useState } from 'react';
import { ExpandableSection, type ExpandableSectionProps } from './ExpandableSection.tsx';

/**
 * Feeds each reported change back as `value`. Starting from `true` is what makes the section open
 * at first.
 */
function OpenAtFirst(props: ExpandableSectionProps) {
  const [value, setValue] = useState(true);
  return <ExpandableSection {...props} value={value} onValueChange={setValue} />;
}

const hours = (
  <View p-s4>
    <Text>Monday to Friday, from 7 to 18</Text>
  </View>
);

export const Plain = () => <ExpandableSection title="Opening hours">{hours}</ExpandableSection>;
export const Open = () => <OpenAtFirst title="Opening hours">{hours}</OpenAtFirst>;
export const WithField = () => (
  <OpenAtFirst title="Delivery">
    <View p-s4>
      <TextField placeholder="Street" />
    </View>
  </OpenAtFirst>
);
