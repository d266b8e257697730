/*
 * Shows a list row with text and an icon, with text too long for one line, and as a button. The
 * flexible view around the short text pushes the icon to the far end.
 */
import { Assets } from '../foundation/Assets.ts';
import { Image } from './Image.tsx';
import { ListItem } from './ListItem.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

const row = (
  <>
    <View flex>
      <Text>Sourdough</Text>
    </View>
    <Image source={Assets.icons.x} />
  </>
);

export const Plain = () => <ListItem>{row}</ListItem>;
export const LongText = () => (
  <ListItem>
    <Text>Sourdough with spelt, rye and roasted sunflower seeds, baked every morning but Monday</Text>
  </ListItem>
);
/**
 * Even an empty handler gives the row the button role.
 */
export const Pressable = () => <ListItem onPress={() => {}}>{row}</ListItem>;
