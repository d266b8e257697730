/*
 * Joins a list item, used as the heading, to a fold that holds the content. Both get their state
 * from the same `isOpen`, so the arrow and the content can't disagree. The fold is asked to keep
 * its content, so that text typed there survives a collapse.
 */
import { asBaseComponent, useChosenValue } from '@vop/controls';
import type { ReactNode } from 'react';
import { Fold } from '../Fold/Fold.tsx';
import { ListItem } from '../List/ListItem.tsx';
import type { ListItemProps } from '../List/listItemProps.ts';

export interface ExpandableSectionProps extends Omit<ListItemProps, 'preset' | 'isCollapsed' | 'onPress'> {
  /** Whether the section is open. If undefined, the section remembers that itself. */
  value?: boolean;
  onValueChange?(value: boolean): void;
  children?: ReactNode;
}

function ExpandableSectionView({ value, onValueChange, children, ...heading }: ExpandableSectionProps) {
  const [isOpen = false, setOpen] = useChosenValue(value);
  function toggle() {
    setOpen(!isOpen);
    onValueChange?.(!isOpen);
  }
  // The caller's props can replace the two size settings, but not the preset, the collapsed state
  // or the press handler that follow them.
  return (
    <>
      <ListItem
        itemSize={ListItem.itemSizes.SMALL}
        minItemSize
        {...heading}
        preset={ListItem.preset.EXPANDABLE}
        isCollapsed={!isOpen}
        onPress={toggle}
      />
      <Fold isOpen={isOpen} keepsContent>
        {children}
      </Fold>
    </>
  );
}
ExpandableSectionView.displayName = 'ExpandableSection';

/** A heading that shows and hides the content below it. */
export const ExpandableSection = asBaseComponent(ExpandableSectionView);
