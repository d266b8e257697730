import { device } from '@vop/platform';
import type { ComponentType } from 'react';
import { useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { Pressable, ScrollView, Text, View } from 'react-native';

/** An example file exports a component for each state worth seeing, named after it. */
type Examples = Record<string, ComponentType>;

const files = import.meta.glob<Examples>(['../controls/**/*.example.tsx', '../ui-lib/**/*.example.tsx']);
const names = Object.keys(files).sort();
/** "controls/Dialog": both packages have one. */
const label = (path: string) => path.replace(/^\.\.\/([^/]+)\/.*\/(.*)\.example\.tsx$/, '$1/$2');

function Gallery() {
  const [path, setPath] = useState(() => names.find((name) => label(name) === location.hash.slice(1)) ?? names[0]);
  const [examples, setExamples] = useState<Examples>({});

  useEffect(() => {
    if (!path) return;
    location.hash = label(path);
    let current = true;
    files[path]?.().then(
      (module) => current && setExamples({ ...module }),
      (error: unknown) => console.error(error),
    );
    return () => {
      current = false;
    };
  }, [path]);

  return (
    <View {...{ dir: device.isRTL ? 'rtl' : 'ltr' }} style={{ flex: 1, flexDirection: 'row' }}>
      <ScrollView style={{ maxWidth: 200, height: '100dvh' as never, backgroundColor: '#f4f5f7' }}>
        {names.map((name) => (
          <Pressable key={name} onPress={() => setPath(name)} style={{ paddingHorizontal: 16, paddingVertical: 8 }}>
            <Text style={{ fontWeight: name === path ? '700' : '400' }}>{label(name)}</Text>
          </Pressable>
        ))}
      </ScrollView>
      <ScrollView style={{ flex: 1, height: '100dvh' as never }} contentContainerStyle={{ padding: 24, gap: 24 }}>
        {Object.entries(examples).map(([name, Example]) => (
          <View key={`${path}${name}`} style={{ gap: 8 }}>
            <Text style={{ color: '#667085', fontSize: 12 }}>{name}</Text>
            <Example />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const root = document.getElementById('root');
if (root) createRoot(root).render(<Gallery />);
