/*
 * Sets two one-word buttons beside a long text in a row 320 wide, so the three compete for space,
 * and checks that both labels stay in one piece.
 */
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Button } from './Button.tsx';
import { Text } from './Text.tsx';

test('never breaks a line within a word, even next to a long text', async () => {
  const screen = await render(
    <View style={{ flexDirection: 'row', width: 320 }}>
      <Text>Möchtest du die Einladung annehmen?</Text>
      <Button label="Ablehnen" />
      <Button label="Bestätigen" link />
    </View>,
  );
  for (const word of ['Ablehnen', 'Bestätigen']) {
    // A range over the text gives one rectangle per line, so a broken word would give two.
    const label = document.createRange();
    label.selectNodeContents(screen.getByText(word, { exact: true }).element());
    expect(label.getClientRects()).toHaveLength(1);
  }
});
