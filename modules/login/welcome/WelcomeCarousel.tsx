/*
 * Rotates through short texts, with dots below that follow the page reported by the carousel.
 */
import { Carousel, Colors, createStyles, PageControl, Spacings, Text, Typography, View } from '@vop/ui-lib';
import { useState } from 'react';
import { loginI18n } from '../strings/index.ts';

/**
 * Holds translation keys, which are looked up while rendering. The pages and the number of dots
 * both come from this list, so they stay in step when it changes.
 */
const pages = ['CAROUSEL_FIRST_BULLET', 'CAROUSEL_SECOND_BULLET', 'CAROUSEL_THIRD_BULLET'] as const;

export function WelcomeCarousel() {
  const [page, setPage] = useState(0);
  return (
    <>
      <Carousel autoplay loop containerStyle={styles.carousel} onChangePage={setPage}>
        {pages.map((key) => (
          <View key={key} center style={styles.page}>
            <Text style={styles.text}>{loginI18n.i18n(key)}</Text>
          </View>
        ))}
      </Carousel>
      <PageControl
        inaccessible
        numOfPages={pages.length}
        currentPage={page}
        size={6}
        spacing={8}
        color={Colors.white}
        inactiveColor="rgba(255, 255, 255, 0.4)"
        style={styles.dots}
      />
    </>
  );
}

/**
 * The fixed page height keeps the dots in place when the texts differ in length.
 */
const styles = createStyles(() => ({
  carousel: { width: '100%' },
  dots: { marginTop: Spacings.s4 },
  page: { height: 58 },
  text: { ...Typography.text60BO, color: Colors.white, textAlign: 'center' },
}));
