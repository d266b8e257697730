/*
 * Draws the texts and pictures that introduce the app, either as a still page or as a carousel
 * that advances by itself. In the carousel, one `page` state drives everything: it selects the
 * texts, restarts their fade and tells each `CarouselPage` whether it is the one to animate. The
 * carousel reports a reached page through `onChangePage`, which updates that state. Colors come
 * from the configured style, and texts pass through `getText` on their way to the screen.
 */
import type { TextKey } from '@vop/localization';
import type { AuthConfig, CarouselPage as Page } from '@vop/sign-in-kit';
import { Carousel, Constants, createStyles, Image, LottieAnimation, Spacings, Text, View } from '@vop/ui-lib';
import { useEffect, useState } from 'react';
import { Animated, Easing, type TextStyle } from 'react-native';
import { BiLogger } from '../../bi.ts';
import { authI18n } from '../../strings/index.ts';

/**
 * Sets both the autoplay interval and the length of the text fade, so the two stay in step when it
 * changes.
 */
const PAGE_TIME = 6_000;
const TEXT_FADE_TIME = 300;

type WelcomeStyle = AuthConfig['welcomeScreen']['style'];

/** Fades a page's texts in, and out again before the next page. */
function useTextFade(page: number) {
  // The initializer creates the value once, so later renders and effects animate the same opacity.
  const [opacity] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page restarts the animation.
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: TEXT_FADE_TIME,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: false,
      });
    // The fade-in takes 300 ms and the delay 5,700 ms, so the texts begin to fade out after 6,000
    // ms, which is the autoplay interval.
    const fade = Animated.sequence([to(1), Animated.delay(PAGE_TIME - TEXT_FADE_TIME), to(0)]);
    fade.start();
    // Stops the old sequence on a page change or unmount. Otherwise its pending fade-out could
    // compete with the fade-in of the next page.
    return () => fade.stop();
  }, [opacity, page]);
  return opacity;
}

/** Configurations contain keys or plain texts. `i18n` returns plain texts unchanged. */
const getText = (textOrKey: string) => authI18n.i18n(textOrKey as TextKey<typeof authI18n>);

function PageTexts({ page, color, bodyStyle }: { page: Page; color?: string; bodyStyle: TextStyle }) {
  return (
    <View style={styles.texts}>
      <Text headingL accessibilityRole="header" color={color} style={styles.centered}>
        {getText(page.title)}
      </Text>
      <Text body color={color} style={[styles.centered, bodyStyle]}>
        {getText(page.body)}
      </Text>
    </View>
  );
}

/** On Android, animations stop shortly before their end. */
const getStartProgress = () => (Constants.isAndroid ? 0.9 : undefined);

interface CarouselPageProps extends Pick<Page, 'source' | 'type'> {
  index: number;
  /** The index of the current page. */
  page: number;
}

export function CarouselPage({ index, page, source, type }: CarouselPageProps) {
  const [progress, setProgress] = useState(getStartProgress);
  const [lastPage, setLastPage] = useState(page);
  // Adjusts the state during rendering, so React renders again with the new progress before it
  // updates the children. Storing `lastPage` first ends the repetition: on the second pass both
  // values are equal.
  if (lastPage !== page) {
    setLastPage(page);
    // React calls the function as an updater. It ignores the previous progress and returns the
    // start value again.
    setProgress(getStartProgress);
  }
  // Only the current page gets a duration of 5,000 ms, which fits into the 6,000 ms that a page
  // stays. The others get 0. Once an animation ends, its progress is 0 until `page` changes again.
  return (
    <View centerV style={styles.page}>
      {type === 'lottie' ? (
        <LottieAnimation
          source={source}
          progress={progress}
          duration={page === index ? 5_000 : 0}
          width="100%"
          height="200%"
          onEndAnimation={() => setProgress(0)}
        />
      ) : (
        <Image source={source} resizeMode="contain" style={styles.picture} />
      )}
    </View>
  );
}

function PageCarousel({ pages, style }: { pages: Page[]; style: WelcomeStyle }) {
  const [page, setPage] = useState(0);
  const opacity = useTextFade(page);

  const onChangePage = (reached: number) => {
    // Keeps the index inside `pages`, which the lookup of the texts relies on. With three pages, a
    // reached index of 3 becomes 0.
    const next = reached % pages.length;
    BiLogger.logWelcomeCarouselPageChange({ page: next });
    setPage(next);
  };

  return (
    <>
      <Animated.View style={{ opacity }}>
        <PageTexts page={pages[page]!} color={style.contentPrimaryColor} bodyStyle={styles.changingBody} />
      </Animated.View>
      <Carousel
        autoplay
        autoplayInterval={PAGE_TIME}
        loop
        showPageControl
        pageControlProps={{
          size: 6,
          spacing: Spacings.s2,
          color: style.contentSecondaryColor,
          inactiveColor: style.contentInactiveColor,
          style: styles.dots,
        }}
        containerStyle={styles.carousel}
        onChangePage={onChangePage}
      >
        {pages.map((each, index) => (
          <CarouselPage key={each.title} {...each} index={index} page={page} />
        ))}
      </Carousel>
    </>
  );
}

/** Presents the app on a single page, or on several in a carousel. */
export function WelcomePages({ pages, style }: { pages: Page[]; style: WelcomeStyle }) {
  // An empty list renders nothing. The carousel needs at least two pages; a single one is drawn
  // without autoplay, fading or page dots.
  const [only] = pages;
  if (!only) return null;
  if (pages.length > 1) return <PageCarousel pages={pages} style={style} />;
  return (
    <>
      <PageTexts page={only} color={style.contentPrimaryColor} bodyStyle={styles.body} />
      <View style={styles.illustration}>
        <View style={styles.gap} />
        <Image source={only.source} resizeMode="contain" style={styles.onlyPicture} />
      </View>
    </>
  );
}

const styles = createStyles(() => ({
  texts: {
    top: Constants.isTablet ? '5%' : undefined,
    paddingHorizontal: Constants.isTablet ? '25%' : Spacings.page,
  },
  centered: { textAlign: 'center' },
  body: { marginTop: Spacings.s1 },
  // Short and long texts have the same height, so that the pictures don't move.
  changingBody: { marginTop: Spacings.s2, height: 75 },
  // Fills the remaining height. If the picture doesn't fit, it wraps and gets clipped.
  illustration: { height: 0, flexGrow: 1, width: '100%', flexWrap: 'wrap', overflow: 'hidden' },
  gap: { flexGrow: 1, width: '100%', maxHeight: Spacings.s8 },
  onlyPicture: { flexGrow: 1, flexBasis: 48, width: '100%' },
  carousel: { flex: 1, width: '100%' },
  dots: { top: Spacings.s5, marginBottom: Spacings.s7 },
  page: { top: '25%', width: '100%', height: '50%', maxHeight: 150, paddingHorizontal: Spacings.s10 },
  picture: { flex: 1, width: '100%' },
}));
