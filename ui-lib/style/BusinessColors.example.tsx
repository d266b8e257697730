/*
 * Draws the same set of components once for each of four business themes, so that their colors can
 * be compared by eye. The theme reaches the components in two ways. ThemeView puts the theme id
 * into a context, which serves components marked with useCustomTheme, while others get the primary
 * color as an explicit prop, read from ThemeService by the same id. Both ways appear side by side,
 * because each can lead to a different choice of text color. A component that accepts a business
 * color belongs in this list, in each way it supports.
 */
import {
  Button,
  Checkbox,
  Chip,
  ProgressBarNew,
  SegmentedControl,
  Slider,
  Spacings,
  Switch,
  Text,
  View,
  Wizard,
} from '@vop/controls';
import type { ReactNode } from 'react';
import { Avatar } from '../components/Avatar/Avatar.tsx';
import { Banner } from '../components/Banner/Banner.tsx';
import { Chat } from '../components/Chat/Chat.ts';
import { ChipsList } from '../components/ChipsList/ChipsList.tsx';
import { CoverImageUpload } from '../components/CoverImageUpload/CoverImageUpload.tsx';
import { ErrorSection } from '../components/ErrorSection/ErrorSection.tsx';
import { FilterChips } from '../components/FilterChips/FilterChips.tsx';
import { Label } from '../components/Label/Label.tsx';
import { Note } from '../components/Note/Note.tsx';
import { StateScreen } from '../components/StateScreen/StateScreen.tsx';
import { TabBar } from '../components/TabBar/TabBar.tsx';
import { ThemeService } from '../services/ThemeService.ts';
import { ThemeView } from './ThemeView.tsx';

/**
 * Wraps onto further lines, so that long labels or a narrow screen do not push components out of
 * view.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <View row centerV style={{ flexWrap: 'wrap', gap: Spacings.s3 }}>
    {children}
  </View>
);

/**
 * Only the first chip is selected, so both states are visible at once. The counters are the index
 * plus 2, which gives 2, 3 and 4. The chips carry no color of their own and have no theme flag.
 */
const chips = ['All', 'New', 'Shipped'].map((label, index) => ({
  label,
  selected: index === 0,
  useCounter: true,
  badgeProps: { label: index + 2 },
}));

/** The caller passes the business's color itself. */
const OwnColors = ({ color }: { color: string }) => (
  <>
    <Row>
      <Button outline size="small" label="Own outline" outlineColor={color} />
      <Button link label="Own link" linkColor={color} />
      <Chip label="Own chip" backgroundColor={color} onDismiss={() => {}} />
      <Checkbox value color={color} label="Own checkbox" />
    </Row>
    <SegmentedControl
      accessibilityLabel="Shown time"
      activeBackgroundColor={color}
      outlineColor={color}
      items={['Day', 'Week'].map((label) => ({ label, value: label }))}
    />
    <Wizard activeConfig={{ color, circleColor: color }}>
      <Wizard.Step label="Style" />
      <Wizard.Step label="Colors" />
    </Wizard>
  </>
);

/** Texts and buttons must be readable in any color that a business can choose. */
const Business = ({ themeId }: { themeId: string }) => (
  <ThemeView themeId={themeId} style={{ gap: Spacings.s4 }}>
    <Row>
      <Button useCustomTheme label="Save" />
      <Button useCustomTheme outline size="small" label="Refresh" />
      <Button useCustomTheme link label="Skip" />
      <Button label="Own colour" size="small" backgroundColor={ThemeService.getPrimaryColorById(themeId)} />
    </Row>
    <Row>
      <Avatar useCustomTheme name="Dana Lee" />
      <Avatar backgroundColor={ThemeService.getPrimaryColorById(themeId)} name="Ann Bell" />
      <Label useCustomTheme text="New" />
      <Text useCustomTheme>Open</Text>
      <Chip useCustomTheme label="Bakery" />
      <Checkbox useCustomTheme value label="Remember" />
      <Switch useCustomTheme value accessibilityLabel="Notifications" />
    </Row>
    <OwnColors color={ThemeService.getPrimaryColorById(themeId)} />
    <Slider useCustomTheme value={0.4} accessibilityLabel="Size" />
    <ProgressBarNew useCustomTheme progress={40} />
    <TabBar useCustomTheme>
      <TabBar.Item useCustomTheme label="Orders" />
      <TabBar.Item useCustomTheme label="Customers" />
    </TabBar>
    <ChipsList useHorizontalScroll chips={chips} />
    <FilterChips
      useCustomTheme
      selectedIndex={0}
      chipItems={[
        { label: 'All', counterLabel: '128' },
        { label: 'New', counterLabel: '3' },
      ]}
    />
    <Banner useCustomTheme messageType="minor" message="Your trial ends soon" actionLabel="Upgrade" link />
    <Banner
      inline
      color={ThemeService.getPrimaryColorById(themeId)}
      message="Your trial ends soon"
      actionLabel="Upgrade"
    />
    <Note useCustomTheme text={'A remark '.repeat(60)} />
    <ErrorSection />
    <CoverImageUpload style={{ height: 120 }} />
    {[false, true].map((outline) => (
      <StateScreen.Actions
        key={String(outline)}
        useCustomTheme
        backgroundColor={ThemeService.getPrimaryColorById(themeId)}
        mainCta={{ label: 'Take an order', outline }}
        secondaryCta={{ label: 'Not now' }}
      />
    ))}
    <View>
      <Chat.MessageBubble
        useCustomTheme
        position="right"
        title="Order 217"
        message="The cake is ready"
        source="From your phone"
      />
      <Chat.MessageBubble
        useCustomTheme
        position="left"
        name="Dana"
        nameColor={ThemeService.getPrimaryColorById(themeId)}
        message="Great"
        source="From your website"
      />
      <Chat.MessageBubble
        position="right"
        style={{ backgroundColor: ThemeService.getPrimaryColorById(themeId) }}
        message="Own colour"
        source="Today"
      />
      <Chat.MessageBubble position="center" message="Dana has left" source="Yesterday" />
    </View>
  </ThemeView>
);

/**
 * The id is handed to ThemeView and to each direct color lookup, so both always refer to the same
 * business. It has to match a registered theme: for an id without one, themed components fall back
 * to the library's primary color and the example would show nothing special.
 */
export const Yellow = () => <Business themeId="yellow" />;
/**
 * Differs from the other examples in the id alone, so a component added to Business appears in all
 * four.
 */
export const Mint = () => <Business themeId="mint" />;
/**
 * The color also serves as outline, link and text color here, where it must stand out from the
 * page and not just carry a label.
 */
export const Orange = () => <Business themeId="orange" />;
/**
 * Covers the opposite demand too: the same color is a background for the explicit buttons, avatar
 * and message bubble, whose text must be readable on top of it.
 */
export const Night = () => <Business themeId="night" />;
