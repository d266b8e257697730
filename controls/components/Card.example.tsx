/*
 * Renders sample cards that share one picture, a title and a line of text. Example spreads its
 * props last on the card, so a variant overrides just the props it names, and Selectable also
 * holds the state that a press toggles.
 */
import { useState } from 'react';
import { Card, type CardProps } from './Card.tsx';
import { Text } from './Text.tsx';

/**
 * The SVG is percent-encoded because a raw # in its colors would start the URI's fragment and cut
 * the picture short.
 */
const photo = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100"><rect width="160" height="100" fill="#8fb7ff"/><path d="M0 100L50 40l40 45 25-25 45 40z" fill="#2f5d50"/></svg>',
)}`;
const shadow = { shadowColor: '#000', shadowOpacity: 0.15, shadowRadius: 10, shadowOffset: { width: 0, height: 3 } };

const Example = (props: CardProps) => (
  <Card width={200} containerStyle={shadow} {...props}>
    <Card.Picture
      imageSource={{ uri: photo }}
      imageStyle={{ borderBottomLeftRadius: 0, borderBottomRightRadius: 0 }}
      style={{ height: 100 }}
    />
    <Card.Content>
      <Text bodyBold>Mountain hut</Text>
      <Text bodySmall grey30>
        Open all summer
      </Text>
    </Card.Content>
  </Card>
);

export const WithShadow = () => <Example />;
export const WithoutShadow = () => <Example enableShadow={false} borderWidth={1} />;
export function Selectable() {
  const [selected, setSelected] = useState(true);
  return <Example borderWidth={1} selected={selected} onPress={() => setSelected(!selected)} />;
}
