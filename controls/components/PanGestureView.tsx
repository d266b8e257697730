/*
 * Connects a view to the drag handlers that the nearest `PanningProvider` shares through its
 * context.
 */
import { useContext } from 'react';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { draggable } from '../foundation/useDrag.ts';
import { PanningContext } from './PanningProvider.tsx';
import { View, type ViewProps } from './View.tsx';

/**
 * The handlers are spread after the view's props and replace any of the same name. Outside a
 * provider the context is an empty object, so nothing can be dragged.
 */
const PanGesture = ({ style, ...view }: ViewProps) => (
  <View {...view} {...useContext(PanningContext)} style={[draggable.y, style]} />
);
PanGesture.displayName = 'PanGestureView';

/** The part of a `PanningProvider` that the user can drag. */
export const PanGestureView = asBaseComponent(PanGesture);
