import { getHosts } from '@vop/engine';
import { WebView } from '@vop/platform';
import { StyleSheet, View } from 'react-native';

function sensorPage() {
  const { applicationId, collector, scriptHost } = getHosts().sensor;
  return `<!doctype html><html><head><script>
window._pxAppId = ${JSON.stringify(applicationId)};
window._pxRootUrl = ${JSON.stringify(collector)};
(function () {
  var first = document.getElementsByTagName('script')[0];
  var script = document.createElement('script');
  script.async = true;
  script.src = ${JSON.stringify(`${scriptHost}/${applicationId}/main.min.js`)};
  first.parentNode.insertBefore(script, first);
})();
</script></head><body></body></html>`;
}

/** Keeps the keyboard focus out of the hidden page. React Native's types lack this prop. */
const inert = { inert: true } as object;

/** Invisibly runs the bot protection's sensor while a sign-in screen is open. */
export function PxWebView() {
  const baseUrl = `${getHosts().users.replace(/^https:/, 'http:')}/px`;
  return (
    <View {...inert} style={styles.hidden}>
      <WebView javaScriptEnabled source={{ html: sensorPage(), baseUrl }} />
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, opacity: 0 },
});
