/*
 * Examples of the collapsing header above a scroll view, tabbed lists and an agenda. Each sits in
 * a frame of fixed height, so the content scrolls inside the example rather than with the page.
 * Most of them go through `Orders`, which supplies the picture and the rows and leaves a single
 * prop or two to vary.
 */
import { Assets, Text, View } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import { List } from '../List/List.ts';
import { TabBar } from '../TabBar/TabBar.tsx';
import { CollapsingHeader, type CollapsingHeaderProps } from './CollapsingHeader.tsx';

const { coverPlaceholder } = Assets.illustrations;

/**
 * Enough rows for the tabbed lists to scroll far beyond the header.
 */
const rows = Array.from({ length: 1000 }, (_, index) => index + 1);

const Screen = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 560, overflow: 'hidden' }}>{children}</View>
);

/**
 * The props are spread after `headerImage`, so an example can replace the picture or take it away.
 */
const Orders = (props: CollapsingHeaderProps) => (
  <Screen>
    <CollapsingHeader headerImage={coverPlaceholder} {...props}>
      <CollapsingHeader.ScrollView id="orders">
        {rows.slice(0, 12).map((row) => (
          <List.Item key={row} title={`Order ${row}`} />
        ))}
      </CollapsingHeader.ScrollView>
    </CollapsingHeader>
  </Screen>
);

/**
 * Each name serves as the tab's label, its key and the `id` of its list.
 */
const TABS = ['Orders', 'Customers', 'Invoices'];

/**
 * The least that is needed: no picture, and a single row that doesn't fill the frame.
 */
export const Defaults = () => (
  <Screen>
    <CollapsingHeader>
      <CollapsingHeader.ScrollView id="orders">
        <List.Item title="Order 1" />
      </CollapsingHeader.ScrollView>
    </CollapsingHeader>
  </Screen>
);
/**
 * All three lists stay mounted and the ones not in use are only hidden, so each keeps its scroll
 * position. `currentChildId` has to equal the `id` of the visible list: after a press on the
 * second tab, `current` is 1 and both are "Customers".
 */
export function Tabs() {
  const [current, setCurrent] = useState(0);
  return (
    <Screen>
      <CollapsingHeader
        headerImage={coverPlaceholder}
        renderHeaderContent={() => (
          <Text heading white style={{ padding: 20 }}>
            Sunflower Bakery
          </Text>
        )}
        stickyHeaderHeight={49}
        stickyHeader={
          <TabBar enableShadow={false} onChangeIndex={setCurrent}>
            {TABS.map((tab) => (
              <TabBar.Item key={tab} label={tab} />
            ))}
          </TabBar>
        }
        currentChildId={TABS[current]}
      >
        {TABS.map((tab, index) => (
          <View key={tab} flex style={{ display: index === current ? 'flex' : 'none' }}>
            <CollapsingHeader.FlatList
              id={tab}
              data={rows}
              renderItem={({ item }) => <List.Item title={`${tab} ${item}`} subtitle="Today" />}
            />
          </View>
        ))}
      </CollapsingHeader>
    </Screen>
  );
}
/**
 * Three sections with the same five orders each; the titles are the days.
 */
export const Agenda = () => (
  <Screen>
    <CollapsingHeader headerImage={coverPlaceholder}>
      <CollapsingHeader.AgendaList
        id="agenda"
        sections={['2027-03-01', '2027-03-02', '2027-03-03'].map((title) => ({ title, data: rows.slice(0, 5) }))}
        renderItem={({ item }) => <List.Item title={`Order ${item}`} />}
      />
    </CollapsingHeader>
  </Screen>
);
export const Plain = () => <Orders />;
/**
 * The automatic top margin pushes the text to the bottom of the header's content.
 */
export const WithContent = () => (
  <Orders
    headerContentHeight={60}
    renderHeaderContent={() => (
      <Text bodyBold style={{ padding: 20, marginTop: 'auto' }}>
        Twenty orders today
      </Text>
    )}
  />
);
export const AnimatedEntrance = () => <Orders animateEntrance />;
export const Flat = () => <Orders angle={0} />;
export const MultiplePictures = () => (
  <Orders headerImage={[coverPlaceholder, Assets.illustrations.defaultAvatar]} transitionTime={3000} />
);
/**
 * Passing undefined explicitly matters here, as leaving the prop out would keep the picture from
 * `Orders`.
 */
export const WithoutPicture = () => <Orders headerImage={undefined} />;
export const Shaded = () => <Orders useDiagonalGradient headerContentHeight={80} />;
