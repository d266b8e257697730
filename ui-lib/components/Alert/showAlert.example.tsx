/*
 * Offers one button per preset, which opens its alert, and prints the latest answer below them.
 */
import { Button, Text, View } from '@vop/controls';
import { useState } from 'react';
import { AlertPresets, showAlert } from './showAlert.ts';

/**
 * These presets reject without a title input, while the others reject with one. The type
 * `string[]` lets `includes` accept any preset.
 */
const ABOUT_AN_ITEM: string[] = [AlertPresets.ARCHIVE, AlertPresets.CANCEL_ITEM, AlertPresets.DELETE_ITEM];

export function AllPresets() {
  const [answer, setAnswer] = useState('');
  return (
    <View style={{ gap: 8 }}>
      {Object.values(AlertPresets).map((preset) => (
        <Button
          key={preset}
          size="small"
          outline
          label={preset}
          onPress={async () => {
            const titleInput = ABOUT_AN_ITEM.includes(preset) ? 'Spring Logo' : undefined;
            setAnswer((await showAlert(preset, { subtitle: 'You can think about it.', titleInput })).result);
          }}
        />
      ))}
      <Text>{answer}</Text>
    </View>
  );
}
