import type { AppDefinition, EngineModule } from '@vop/engine';
import { createElement } from 'react';
import { Text, View } from 'react-native';
import { appDefinition as app } from '../../definition.ts';

/** Holds the product's logout button, too, which any module may show. */
function Note({ notification }: { notification: { id: string } }) {
  const LogoutButton = engine.moduleRegistry.component('sigil-forge.LogoutButton')!;
  return createElement(View, null, createElement(Text, null, `Note ${notification.id}`), createElement(LogoutButton));
}

class NotesModule implements EngineModule {
  components = () => [{ id: 'notes.Note', generator: () => Note }];
  deepLinks = () => [{ linkPattern: 'notes/:id', screenId: 'notes.Note' }];
}

/** The app with one module more, since none of its own opens a screen by a link. */
export function appDefinition(settings: Parameters<typeof app>[0]): AppDefinition {
  const definition = app(settings);
  definition.moduleGenerators.notes = () => NotesModule;
  return definition;
}
