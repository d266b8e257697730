import type { AppDefinition, EngineModule } from '@vop/engine';
import { openActionSheet, showFooter } from '@vop/ui-lib';
import { createElement } from 'react';
import { Text, View } from 'react-native';
import { appDefinition as app } from '../../definition.ts';

/** Also shows the product's logout button, which any module can use. */
function Note({ notification, businessId }: { notification: { id: string }; businessId?: string }) {
  const LogoutButton = engine.moduleRegistry.component('sigil-forge.LogoutButton')!;
  const owner = engine.state.businesses.list.find(({ id }) => id === businessId)?.title ?? 'nobody';
  const text = `Note ${notification.id} of ${owner}`;
  return createElement(View, null, createElement(Text, null, text), createElement(LogoutButton));
}

/** Opens an action sheet and a footer, which all screens share. */
function read() {
  openActionSheet({ options: [{ label: 'Delete the note' }] });
  showFooter({ renderFooter: () => createElement(Text, null, 'Reading the note aloud') });
}

class NotesModule implements EngineModule {
  components = () => [{ id: 'notes.Note', generator: () => Note }];
  methods = () => [{ id: 'notes.read', generator: () => read }];
  deepLinks = () => [
    { linkPattern: 'notes/:id', screenId: 'notes.Note' },
    { linkPattern: 'notes/:id/:metaSiteId', screenId: 'notes.Note' },
  ];
}

/** The app with an additional module, because none of its own opens a screen from a link. */
export function appDefinition(settings: Parameters<typeof app>[0]): AppDefinition {
  const definition = app(settings);
  definition.moduleGenerators.notes = () => NotesModule;
  return definition;
}
