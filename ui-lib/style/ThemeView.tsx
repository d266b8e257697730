import { ThemeContext, View } from '@vop/controls';
import { memo, useContext, useMemo } from 'react';
import { ThemeService } from '../services/ThemeService.ts';
import { TabletView, type TabletViewProps } from './TabletView.tsx';

export type ThemeViewProps = TabletViewProps & {
  /** The business whose theme applies to all children. Inherited if missing. */
  themeId?: string;
  useTabletView?: boolean;
};

export const ThemeView = memo(function ThemeView({ themeId, useTabletView, children, ...view }: ThemeViewProps) {
  const outer = useContext(ThemeContext);
  const id = themeId || outer.themeId;
  const hash = useMemo(() => ThemeService.getThemeHash(id), [id]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: children only need to render again if the colors change.
  const scope = useMemo(() => ({ themeId: id }), [hash]);

  const content = <ThemeContext value={scope}>{children}</ThemeContext>;
  if (useTabletView) return <TabletView {...view}>{content}</TabletView>;
  const { fullWidth, includeTabletPadding, ...plain } = view;
  return <View {...plain}>{content}</View>;
});
ThemeView.displayName = 'ThemeView';
