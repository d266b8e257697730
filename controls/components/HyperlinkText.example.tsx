/*
 * Shows one sentence with two URLs in two ways: as a plain string whose pressed link is reported
 * below, and inside a text element with replaced link labels.
 */
import { useState } from 'react';
import { HyperlinkText } from './HyperlinkText.tsx';
import { Text } from './Text.tsx';

/**
 * The closing quotation mark and the period after the second URL must stay outside its link.
 */
const text = 'By signing up you accept https://example.com/terms and have read "https://example.com/privacy?v=2".';

export function Urls() {
  const [pressed, setPressed] = useState('nothing');
  return (
    <>
      <HyperlinkText onPress={setPressed}>{text}</HyperlinkText>
      <Text bodySmall grey30>
        Pressed: {pressed}
      </Text>
    </>
  );
}
export const CustomLabels = () => (
  <HyperlinkText
    linkStyle={{ color: '#2b5ff5' }}
    linkText={(url) => (url.includes('terms') ? 'the terms' : 'our promise')}
  >
    <Text bodySmall highlightString="accept">
      {text}
    </Text>
  </HyperlinkText>
);
