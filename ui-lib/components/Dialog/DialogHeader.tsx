/*
 * Draws the top of a dialog: a handle, then a title row, an optional element below it and a
 * divider. `DialogHeader` passes all its props on to `TitleRow`, which lays out the side elements
 * around the text and decides what acts as a button. `hasContent` decides whether the row and the
 * divider appear, and callers can reach it as `DialogHeader.hasContent`.
 */
import {
  BorderRadiuses,
  Colors,
  Spacings,
  Text,
  TouchableOpacity,
  Typography,
  View,
  type ViewProps,
} from '@vop/controls';
import type { ReactNode } from 'react';
import { createStyles } from '../../style/tokens.ts';
import { Divider } from '../Divider/Divider.tsx';

export interface DialogHeaderProps extends Omit<ViewProps, 'title'> {
  title?: string;
  message?: string;
  /** Makes the title bold even without a message. */
  prominentTitle?: boolean;
  titleAccessibilityLabel?: string;
  leftCustomElement?(): ReactNode;
  rightCustomElement?(): ReactNode;
  /** Drawn below the title row. */
  bottomCustomElement?(): ReactNode;
  onPress?(): void;
  /** Replaces the whole header. */
  renderHeader?(props: DialogHeaderProps): ReactNode;
}

/**
 * Tests for `undefined`, so an empty title still counts and gets a row and a divider.
 * `bottomCustomElement` doesn't count: alone, it is drawn under the handle without them.
 */
function hasContent({ title, message, leftCustomElement, rightCustomElement }: DialogHeaderProps = {}) {
  return [title, message, leftCustomElement, rightCustomElement].some((part) => part !== undefined);
}

function TitleRow(props: DialogHeaderProps) {
  const { title, message, prominentTitle, leftCustomElement, rightCustomElement, onPress, testID } = props;
  // Tests for truth, so an empty message doesn't make the title bold.
  const isProminent = Boolean(message || prominentTitle);
  // Later styles win, so `rowAboveElement` replaces the bottom padding of `titleRow`.
  const style = [
    styles.titleRow,
    isProminent && styles.prominentRow,
    props.bottomCustomElement && styles.rowAboveElement,
  ];
  // Screen readers can't reach controls inside a button. If there are any, only the text acts as a button.
  const hasControls = Boolean(leftCustomElement || rightCustomElement);
  // Undefined without `onPress`. Otherwise either the text or the whole row gets the role, not
  // both.
  const role = onPress && 'button';
  const content = (
    <>
      {leftCustomElement && <View style={styles.left}>{leftCustomElement()}</View>}
      <View flex role={hasControls ? role : undefined}>
        <Text
          accessibilityLabel={props.titleAccessibilityLabel}
          testID={testID && `${testID}.title`}
          style={isProminent ? styles.prominentTitle : styles.title}
        >
          {title}
        </Text>
        {message ? (
          <Text testID={testID && `${testID}.message`} style={styles.message}>
            {message}
          </Text>
        ) : null}
      </View>
      {rightCustomElement && <View style={styles.right}>{rightCustomElement()}</View>}
    </>
  );
  // The whole row reacts to a touch with or without controls; `hasControls` moves just the role.
  // The arrow function keeps the press event from `onPress`.
  return onPress ? (
    <TouchableOpacity role={hasControls ? undefined : role} onPress={() => onPress()} style={style}>
      {content}
    </TouchableOpacity>
  ) : (
    <View style={style}>{content}</View>
  );
}

/** A dialog's drag handle and title. */
export function DialogHeader(props: DialogHeaderProps) {
  // Takes the header's own props out, so that the container gets just the remaining view props.
  const {
    title,
    message,
    prominentTitle,
    titleAccessibilityLabel,
    leftCustomElement,
    rightCustomElement,
    bottomCustomElement,
    onPress,
    renderHeader,
    testID,
    ...container
  } = props;
  // Comes before all drawing, so a replacement has to bring its own handle and divider. It gets
  // the full props.
  if (renderHeader) return renderHeader(props);
  return (
    <View {...container} useCustomTheme={false} testID={testID && `${testID}.header`}>
      <View style={styles.knob} />
      {hasContent(props) && <TitleRow {...props} />}
      {bottomCustomElement?.()}
      {hasContent(props) && <Divider d10 />}
    </View>
  );
}
DialogHeader.displayName = 'Dialog.Header';
DialogHeader.hasContent = hasContent;

const styles = createStyles(() => ({
  knob: {
    alignSelf: 'center',
    width: 44,
    height: Spacings.s1,
    marginVertical: Spacings.s2,
    borderRadius: BorderRadiuses.br10,
    backgroundColor: Colors.grey60,
  },
  titleRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingStart: Spacings.s6,
    paddingEnd: Spacings.s5,
    paddingBottom: Spacings.s5,
  },
  prominentRow: { paddingTop: Spacings.s1 },
  rowAboveElement: { paddingBottom: Spacings.s3 },
  left: { justifyContent: 'center', marginEnd: Spacings.s4 },
  right: { justifyContent: 'center', marginStart: Spacings.s3 },
  title: { color: Colors.grey30 },
  prominentTitle: { ...Typography.bodyBold, color: Colors.grey10 },
  message: { ...Typography.bodySmall, color: Colors.grey30 },
}));
