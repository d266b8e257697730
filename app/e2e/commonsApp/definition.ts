import type { AppDefinition, BroadcastSender, EngineModule } from '@vop/engine';
import { createElement } from 'react';
import { Text } from 'react-native';
import { appDefinition as app } from '../../definition.ts';

/** Replaces the family's invites module. The test sends its broadcasts. */
class InvitesModule implements EngineModule {
  private send?: (id: string) => BroadcastSender;
  private readonly handled: unknown[] = [];

  components = () => [
    {
      id: 'invites.InviteBanner',
      generator: () => (props: { inviteInfo: { title: string } }) =>
        createElement(Text, null, `Join ${props.inviteInfo.title}`),
    },
  ];
  methods = () => [
    { id: 'invites.announce', generator: () => (id: string, invite: object) => this.send?.(id)(invite) },
    {
      id: 'invites.fetchInviteInfo',
      generator: () => async (invite: { businessId: string }) => ({
        title: 'Cedar & Clay',
        metaSiteId: invite.businessId,
      }),
    },
    { id: 'invites.handleInviteLinkArrived', generator: () => (invite: object) => void this.handled.push(invite) },
    { id: 'invites.getHandled', generator: () => () => this.handled },
  ];
  registerBroadcasts(createSender: (id: string) => BroadcastSender) {
    this.send = createSender;
  }
}

/** This app with the sign-in of the family's community app. */
export function appDefinition(settings: Parameters<typeof app>[0]): AppDefinition {
  const definition = app(settings);
  definition.app = 'commons';
  definition.moduleGenerators.invites = () => InvitesModule;
  // These must exist when an invite arrives, no matter which screen is open.
  definition.moduleAPIJSON.eagerModules = ['@vop/native-app-vop-login', 'invites'];
  return definition;
}
