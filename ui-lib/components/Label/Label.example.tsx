/*
 * Shows labels with each preset, with icons, avatars and a dismiss button, and within a business's
 * theme.
 */
import { Assets, Spacings, View } from '@vop/controls';
import type { ReactNode } from 'react';
import { ThemeView } from '../../style/ThemeView.tsx';
import { Label, type LabelProps, LabelSize } from './Label.tsx';

const Row = ({ children }: { children: ReactNode }) => (
  <View row centerV style={{ gap: Spacings.s2, flexWrap: 'wrap' }}>
    {children}
  </View>
);
/**
 * The size comes after the props, so the second label is small even if the props contain a size.
 */
const InBothSizes = (props: LabelProps) => (
  <>
    <Label {...props} />
    <Label {...props} size={LabelSize.SMALL} />
  </>
);

export const Defaults = () => (
  <View row>
    <Label text="New" />
  </View>
);
/**
 * Reads the presets from the component, so a new one appears here without a change. The value also
 * serves as key and text.
 */
export const Presets = () => (
  <Row>
    {Object.values(Label.presets).map((preset) => (
      <Label key={preset} preset={preset} text={preset} />
    ))}
  </Row>
);
/**
 * The last pair has an icon but no text.
 */
export const Parts = () => (
  <Row>
    <InBothSizes text="Icon" icon={Assets.icons.general.time} />
    <InBothSizes text="Ann Lee" avatar={{ name: 'Ann Lee', useAutoColors: true }} />
    <InBothSizes text="Dismiss" preset="primary" onDismiss={() => {}} />
    <InBothSizes icon={Assets.icons.general.time} />
  </Row>
);
export const BusinessTheme = () => (
  <ThemeView themeId="bakery">
    <Row>
      <InBothSizes useCustomTheme text="Open today" />
    </Row>
  </ThemeView>
);
