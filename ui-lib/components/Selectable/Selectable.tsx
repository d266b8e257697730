/*
 * Marks its child by cloning it with more style and one more child, so no wrapper gets between the
 * child and its parent. The child must therefore apply `style` and render `children` itself.
 * Without a selection it is returned as it is.
 */
import {
  Assets,
  asBaseComponent,
  BorderRadiuses,
  Colors,
  type ImageSource,
  ThemeContext,
  type ThemeProps,
  View,
} from '@vop/controls';
import { Children, cloneElement, type ReactElement, type ReactNode, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { Image } from '../Image/Image.tsx';

type Markable = ReactElement<{ style?: StyleProp<ViewStyle>; children?: ReactNode; 'aria-current'?: boolean }>;

export interface SelectableProps extends ThemeProps {
  selected?: boolean;
  /** The element to mark. */
  children?: ReactNode;
  indicatorSize?: number;
  indicatorIcon?: ImageSource;
}

function SelectableView(props: SelectableProps) {
  const { selected, children, indicatorSize: side = 20, indicatorIcon } = props;
  // Read before the early return, because hooks must run in every render.
  const scope = useContext(ThemeContext);
  if (!selected) return children;

  const color = ThemeService.getThemeColor(props, scope);
  // Throws if there isn't exactly one element. This only applies while selected.
  const child = Children.only(children) as Markable;
  // Children passed to `cloneElement` replace the existing ones, so those are passed again, before
  // the badge. The border comes last in the style and wins over the child's own.
  return cloneElement(
    child,
    { 'aria-current': true, style: [child.props.style, { borderWidth: 2, borderColor: color }] },
    child.props.children,
    <View
      center
      style={{
        position: 'absolute',
        width: side,
        height: side,
        top: -side / 2,
        end: -side / 2,
        borderRadius: BorderRadiuses.br100,
        backgroundColor: color,
      }}
    >
      <Image source={indicatorIcon ?? Assets.icons.general.checkmarkSmall} tintColor={Colors.white} />
    </View>,
  );
}
SelectableView.displayName = 'Selectable';

/** Marks an element as selected, with a border and a badge in its corner. */
export const Selectable = asBaseComponent(SelectableView);
