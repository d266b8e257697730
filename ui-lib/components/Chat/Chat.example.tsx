/*
 * Renders the members of `Chat` with sample data, one export per theme. Apart from `Conversation`,
 * which keeps a draft and a list of sent messages, the examples hold no state. The pictures are
 * data URIs, so they need no network.
 */
import { Assets, Colors, GrowingInput, Spacings, Text, View } from '@vop/controls';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Chat } from './Chat.ts';

const { general } = Assets.icons;
/**
 * The markup must be encoded because a raw `#`, as in the fill colors, would start the URI's
 * fragment and cut the picture off.
 */
const picture = (width: number, height: number) => ({
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#f6c667"/><circle cx="50%" cy="50%" r="25%" fill="#8a4f2b"/></svg>`,
  )}`,
});
const dana = { name: 'Dana', avatar: { name: 'Dana Lee', useAutoColors: true }, nameColor: Colors.blue30 };

export const Defaults = () => (
  <View>
    <Chat.MessageBubble message="Hello" />
    <Chat.ImageBubble source={picture(600, 400)} />
    <Chat.AttachmentBubble filename="price-list.pdf" />
    <Chat.ActivityBubble title="Baking for beginners" />
    <Chat.TypingBubble />
    <Chat.LogSeparator text="Today" />
    <Chat.SendButton text="Send" />
  </View>
);
/** `column-reverse` makes the list start at the newest message, and stay there when the keyboard opens. */
export function Conversation() {
  // The draft lives here rather than in `ChatInput`, so that sending can read and clear it.
  const [text, setText] = useState('');
  // Oldest first. New messages go to the end, which keeps the index keys below stable.
  const [sent, setSent] = useState(['Yes, from seven on']);
  return (
    <View style={{ height: 480, backgroundColor: Colors.white }}>
      <ScrollView
        tabIndex={0}
        style={{ flexDirection: 'column-reverse' }}
        contentContainerStyle={{ padding: Spacings.s4 }}
      >
        <Chat.LogSeparator text="Today" />
        <Chat.MessageBubble position="left" groupPosition="start" {...dana} message="Hello! Are you open on Sunday?" />
        <Chat.MessageBubble
          position="left"
          groupPosition="end"
          {...dana}
          message="I saw the hours at https://bakery.example/hours, but not the holidays."
          sentTime="9:41"
        />
        {sent.map((message, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: messages are never removed.
          <Chat.MessageBubble key={index} position="right" message={message} />
        ))}
      </ScrollView>
      <View
        row
        style={{ gap: Spacings.s2, paddingHorizontal: Spacings.s4, borderTopWidth: 1, borderColor: Colors.grey60 }}
      >
        <Chat.ChatInput
          inputElement={
            <GrowingInput
              accessibilityLabel="Message"
              placeholder="Write a message"
              value={text}
              onChangeText={setText}
            />
          }
        />
        <Chat.SendButton
          text="Send"
          disabled={!text.trim()}
          onPress={() => {
            // A new array, since React ignores a state update with the same reference. The text is
            // sent untrimmed; trimming just decides whether the button is enabled.
            setSent([...sent, text]);
            // Clearing the draft also disables the button again, so a second press can't send the
            // same text.
            setText('');
          }}
        />
      </View>
    </View>
  );
}

/**
 * The first name is a button because `onNamePress` is given, even though the handler does nothing.
 */
export const Messages = () => (
  <View>
    <Chat.MessageBubble
      position="left"
      {...dana}
      onNamePress={() => {}}
      title="Order 217"
      message="Two sunflower loaves and a cake"
      highlightString="cake"
      source="From your website"
      sourceImage={general.mail}
    />
    <Chat.MessageBubble position="right" message="The cake is ready" highlightString="cake" source="From your phone" />
    <Chat.MessageBubble position="left" message="🎂🎉" />
    <Chat.TypingBubble containerStyle={{ marginTop: Spacings.s4 }} />
  </View>
);
/**
 * 600 by 400 gives a landscape frame. The second picture is in portrait from the first render
 * because its size is passed in. The last has no image data, so it shows the placeholder.
 */
export const Pictures = () => (
  <View>
    <Chat.ImageBubble position="left" {...dana} source={picture(600, 400)} />
    <Chat.ImageBubble position="right" source={picture(400, 600)} imageSize={{ width: 400, height: 600 }} />
    <Chat.ImageBubble position="left" source={{ uri: 'data:image/png,' }} />
  </View>
);
/**
 * Progress 40 shows the scanner; the second file has no progress and so no scanner.
 */
export const Attachments = () => (
  <View>
    <Chat.AttachmentBubble position="left" icon={general.download} filename="price-list.pdf" downloadProgress={40} />
    <Chat.AttachmentBubble position="right" icon={general.download} tintColor={Colors.white} filename="recipe.pdf" />
  </View>
);
export const Activities = () => (
  <View>
    <Chat.ActivityBubble
      imageSource={picture(300, 300)}
      title="Baking for beginners"
      description="Saturday, 10 o'clock"
      extraInfo="4 places left"
    />
    <Chat.ActivityBubble
      vertical
      position="left"
      imageSource={picture(300, 300)}
      title="Open day"
      description="Sunday"
      buttons={[{ label: 'No' }, { label: 'Yes' }]}
    />
  </View>
);
/**
 * `children` are drawn inside the same margins as a text message, which is absent here.
 */
export const CustomContent = () => (
  <Chat.ComponentBubble position="right">
    <Text white>Three people have answered</Text>
  </Chat.ComponentBubble>
);
