import { Button, Image, ScrollView, Text, View } from '@vop/ui-lib';
import { StyleSheet } from 'react-native';
import { coreI18n } from '../strings/coreI18n.ts';
import noSpace from './noSpace.svg';

/** The session recorder masks everything without this class. */
const recorded = { dataSet: { class: 'fs-unmask' } };

export function NoStorageLeftScreen({ tryAgainHandler }: { tryAgainHandler(): void }) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View center useSafeArea p-s5 style={styles.page} {...recorded}>
        <Image source={noSpace} />
        <Text bodyBold mt-s5 style={styles.text}>
          {coreI18n.i18n('NO_STORAGE_TITLE')}
        </Text>
        <Text mt-s2 mb-s5 style={styles.text}>
          {coreI18n.i18n('NO_STORAGE_DESCRIPTION')}
        </Text>
        <Button label={coreI18n.i18n('TRY_AGAIN_BUTTON_TITLE')} onPress={() => tryAgainHandler()} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  text: { textAlign: 'center' },
});
