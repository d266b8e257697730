import { Text, TextField, View } from '@vop/controls';
import { ExpandableSection } from './ExpandableSection.tsx';

const hours = (
  <View p-s4>
    <Text>Monday to Friday, from 7 to 18</Text>
  </View>
);

export const Plain = () => <ExpandableSection title="Opening hours">{hours}</ExpandableSection>;
export const Open = () => (
  <ExpandableSection value title="Opening hours">
    {hours}
  </ExpandableSection>
);
export const WithAField = () => (
  <ExpandableSection value title="Delivery">
    <View p-s4>
      <TextField placeholder="Street" />
    </View>
  </ExpandableSection>
);
