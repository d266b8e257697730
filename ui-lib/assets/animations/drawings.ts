/*
 * Describes animations as plain data: layers with shapes, and keyframes that pair a frame number
 * with a value. `drawings` maps each name to a function that builds its animation, often from a
 * helper that several variants share. Layers are listed from front to back, and `parent` is an
 * index into the same list, so inserting or moving a layer can break both the stacking and the
 * attachments. Hex colors are fixed, while placeholders such as `[COLOR]` are left for the
 * caller's colors.
 */
import {
  type Animation,
  type AnimationColor,
  box,
  circle,
  during,
  fill,
  type Layer,
  path,
  steadily,
  stroke,
  trim,
} from './lottie.ts';

// Shapes around their own center, except for the clapper: it has the same origin as the bell.
const BELL =
  'M0 -120C58 -120 88 -78 88 -24C88 44 108 66 124 84C134 96 126 112 112 112L-112 112C-126 112 -134 96 -124 84C-108 66 -88 44 -88 -24C-88 -78 -58 -120 0 -120Z';
const CLAPPER = 'M-36 126L36 126C36 148 20 162 0 162C-20 162 -36 148 -36 126Z';
const HEART = 'M0 34C-50 4 -46 -34 -22 -34C-10 -34 -3 -26 0 -18C3 -26 10 -34 22 -34C46 -34 50 4 0 34Z';
const STAR = 'M0 -36L11 -12L37 -9L18 9L23 35L0 22L-23 35L-18 9L-37 -9L-11 -12Z';
/**
 * An open line without a closing Z, so that `trim` can draw it from one end to the other.
 */
const TICK = 'M-12 1L-4 9L13 -9';

const INK = '#1b2236';
const GREY = '#d5dae4';
const WHITE = '#ffffff';
const VIOLET = '#7440bf';
const PALE_VIOLET = '#b79ae3';
const TEAL = '#22a699';
const CONFETTI = ['#ffc24b', '#22a699', '#3a6fd6'] as const;

/** Swings from side to side a few times, then stops. */
const swing = (angle: number, until: number, delay = 0) =>
  during(
    ...[0, 1, -1, 0.7, -0.7, 0.35, 0].map(
      (share, step) => [Math.round(delay + (step * (until - delay)) / 6), angle * share] as const,
    ),
  );

/**
 * The first layer has no shapes: it is the pivot that the others follow. `swing(18, 60)` puts
 * keyframes 10 frames apart, with 0, 18, -18, 12.6, -12.6, 6.3 and 0 degrees, so the bell rests
 * from frame 60. The clapper starts 4 frames later in the opposite direction, on top of the bell's
 * own rotation.
 */
function ringingBell(version: string, color: AnimationColor, outlined: boolean): Animation {
  // Only the body changes between the two styles. The clapper is filled in both.
  const body = outlined ? stroke(color, 22) : fill(color);
  return {
    version,
    frameRate: 50,
    frames: [0, 70],
    size: [360, 360],
    layers: [
      // The bell swings around its top.
      { position: [180, 50], rotation: swing(18, 60) },
      { parent: 0, position: [0, 120], shapes: [path(BELL), body] },
      { parent: 0, position: [0, 120], rotation: swing(-15, 64, 4), shapes: [path(CLAPPER), fill(color)] },
      ...(outlined ? [{ parent: 0, shapes: [circle(26, [0, -8]), fill(color)] }] : []),
    ],
  };
}

/**
 * The first two layers are pivots without shapes. The second follows the first, so the clapper
 * attached to it combines its own swing with the bell's.
 */
const smallBell = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [0, 84],
  size: [24, 24],
  layers: [
    {
      layers: [
        { position: [12, 3], rotation: swing(16, 72) },
        { parent: 0, position: [0, 8], rotation: swing(-15, 76, 5) },
        {
          parent: 0,
          position: [0, 8],
          shapes: [path('M-6 5L-6 -2C-6 -5.5 -3.5 -8 0 -8C3.5 -8 6 -5.5 6 -2L6 5'), stroke('[COLOR]', 1.6)],
        },
        { parent: 0, position: [0, 8], shapes: [path('M-8 5L8 5'), stroke('[COLOR]', 1.6)] },
        { parent: 1, shapes: [path('M-2 8C-1.5 9 1.5 9 2 8'), stroke('[COLOR]', 1.6)] },
      ],
    },
  ],
});

/**
 * The line is drawn until frame 13 and then stays complete for the rest of the 25 frames.
 */
const drawnCheck = (): Animation => ({
  version: '4.7.0',
  frameRate: 25,
  frames: [0, 25],
  size: [70, 70],
  layers: [
    {
      position: [35, 35],
      shapes: [path('M-18 1L-6 13L19 -13'), trim(0, during([0, 0], [13, 100])), stroke('[COLOR]', 3)],
    },
  ],
});

const typingDots = (): Animation => ({
  version: '4.6.3',
  frameRate: 25,
  frames: [0, 32],
  size: [116, 67],
  layers: (['#9fbdf0', '#8fb1ec', '#7fa5e8'] as const).map((color, index) => {
    // The dots start at frames 0, 5 and 10. Each needs 18 frames to fade and return, so the last
    // one is done at 28, before the animation ends at 32.
    const delay = index * 5;
    return {
      position: [32 + index * 26, 34],
      opacity: during([delay, 100], [delay + 9, 25], [delay + 18, 100]),
      shapes: [circle(16), fill(color)],
    };
  }),
});

/** Positions evenly spaced on a circle, starting at the top. */
const around = (count: number, radius: number): [x: number, y: number][] =>
  Array.from({ length: count }, (_, index) => {
    // Sine for x and negative cosine for y put index 0 at the top, since y grows downwards, and
    // continue clockwise. With 4 positions and radius 10, index 1 is at [10, 0].
    const angle = (index / count) * 2 * Math.PI;
    return [Math.round(Math.sin(angle) * radius), Math.round(-Math.cos(angle) * radius)];
  });

/** A letter drops into an envelope, then a badge with a check mark appears. */
function mailSent(version: string, [first, end]: [number, number], sparkles: number): Animation {
  // Converts a share of the duration to a frame, so that both versions use the same steps: 0.5 is
  // frame 63 for [0, 125] and frame 154 for [64, 244].
  const at = (share: number) => Math.round(first + share * (end - first));
  const drop = during([at(0.05), [125, 46]], [at(0.35), [125, 92]]);
  // A line of writing on the letter. Its parent 7 is the letter's index in the list below, which
  // lets the lines drop with it. Update the number when a layer is added before the letter.
  const line = (y: number, width: number): Layer => ({
    position: [0, y],
    parent: 7,
    shapes: [box(width, 5, 2.5), fill('#d9d0ef')],
  });
  // The letter is listed between the front and the back of the envelope, so it seems to slide
  // inside. The badge comes first, because it covers them all.
  return {
    version,
    frameRate: 50,
    frames: [first, end],
    size: [250, 200],
    layers: [
      {
        layers: [
          {
            position: [172, 78],
            shapes: [path(TICK), trim(0, during([at(0.56), 0], [at(0.7), 100])), stroke(WHITE, 5)],
          },
          {
            position: [172, 78],
            scale: during([at(0.42), [0, 0]], [at(0.43), [33, 33]], [at(0.52), [107, 107]], [at(0.58), [100, 100]]),
            shapes: [circle(44), stroke(WHITE, 5), fill(TEAL)],
          },
          { position: [125, 112], shapes: [path('M-56 38L0 -2L56 38'), stroke('#9d79d6', 3)] },
          {
            position: [125, 112],
            shapes: [
              path('M-60 -32L0 8L60 -32L60 34C60 40 56 44 50 44L-50 44C-56 44 -60 40 -60 34Z'),
              fill(PALE_VIOLET),
            ],
          },
          line(-24, 60),
          line(-10, 60),
          line(4, 36),
          { position: drop, shapes: [box(96, 78, 6), fill(WHITE), stroke('#e6dff5', 2)] },
          { position: [125, 112], shapes: [box(120, 84, 10, [0, 2]), fill(VIOLET)] },
          { position: [125, 168], shapes: [box(110, 6, 3), fill(INK, 8)] },
          ...around(sparkles, 88).map(([x, y], index): Layer => {
            // Each sparkle starts 3% of the duration after the previous one, but always grows for
            // 18 frames. The seventh of `emailSent` starts at 0.68, which is frame 85, and is done
            // at 103 of 125. More sparkles need enough time before the end.
            const start = at(0.5 + index * 0.03);
            return {
              position: [125 + x * 1.2, 100 + y * 0.9],
              scale: during([start, [0, 0]], [start + 10, [120, 120]], [start + 18, [100, 100]]),
              shapes: index % 2 ? [circle(7), fill(GREY)] : [path('M-5 0L5 0'), path('M0 -5L0 5'), stroke(GREY, 3)],
            };
          }),
        ],
      },
    ],
  };
}

/** Off in the first frames, then on with a burst. */
function favorite(shape: string, color: AnimationColor, burst: [from: number, to: number]): Animation {
  // In percent of the shape's size. The outline grows while it fades out, and both end at frame
  // 24, when its layer ends too.
  const burstScale = during([4, [burst[0], burst[0]]], [24, [burst[1], burst[1]]]);
  // Frame 4 is the switch: the white shape ends there, and the colored one and the burst begin.
  // The first layer only holds the center for those with parent 0. The nested layers are in a list
  // of their own, so they repeat that position.
  return {
    version: '5.6.9',
    frameRate: 60,
    frames: [0, 28],
    size: [140, 130],
    layers: [
      { position: [70, 65] },
      { parent: 0, until: 4, shapes: [path(shape), stroke('#000000', 5, 50)] },
      { parent: 0, until: 4, shapes: [path(shape), fill(WHITE)] },
      {
        from: 4,
        layers: [
          { position: [70, 65], shapes: [path(shape), stroke(WHITE, 5)] },
          { position: [70, 65], shapes: [path(shape), fill(color)] },
        ],
      },
      {
        parent: 0,
        from: 4,
        until: 24,
        scale: burstScale,
        opacity: during([4, 100], [24, 0]),
        shapes: [path(shape), stroke(WHITE, 4)],
      },
    ],
  };
}

/**
 * The check mark consists of two lines. The first reaches [-4, 9] at frame 30, where and when the
 * second one starts, so they look like one stroke. Change these points and frames together.
 */
const success = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [0, 180],
  size: [120, 120],
  layers: [
    {
      position: [60, 60],
      shapes: [path('M-12 1L-4 9'), trim(0, during([21, 0], [30, 100])), stroke(WHITE, 5)],
      from: 21,
    },
    {
      position: [60, 60],
      shapes: [path('M-4 9L13 -9'), trim(0, during([30, 0], [42, 100])), stroke(WHITE, 5)],
      from: 30,
    },
    {
      position: [60, 60],
      scale: during([0, [0, 0]], [25, [105, 105]], [40, [100, 100]]),
      shapes: [circle(56), fill('#2467c4')],
    },
    ...[66, 76].map((diameter, index): Layer => {
      // The rings start at frames 12 and 20, but both are complete at 52, when they begin to fade.
      const start = 12 + index * 8;
      return {
        position: [60, 60],
        from: start,
        opacity: during([52, 100], [70, 0]),
        shapes: [circle(diameter), trim(0, during([start, 0], [52, 100])), stroke('#8fb3ea', 2)],
      };
    }),
    ...around(12, 52).map(([x, y], index): Layer => {
      // The remainder is always a valid index. Twelve pieces share three colors, and every third
      // piece is a circle, so all circles get the first color. With another number of colors, they
      // would be mixed.
      const color = CONFETTI[index % CONFETTI.length]!;
      return {
        from: 34,
        position: during([34, [60 + x * 0.5, 60 + y * 0.5]], [70, [60 + x, 60 + y]], [150, [60 + x, 66 + y]]),
        rotation: during([34, 0], [150, index % 2 ? 200 : -160]),
        opacity: during([34, 100], [110, 100], [150, 0]),
        shapes: [index % 3 ? box(6, 3, 1) : circle(4), fill(color)],
      };
    }),
  ],
});

type RingSize = 24 | 36 | 60;
/**
 * Line widths by side length. A new `RingSize` needs an entry here, because `pending` and
 * `progress` look up their width by it.
 */
const RING_WIDTHS = { 24: 2.5, 36: 3.5, 60: 5 };

/** A ring that starts at the top. `shown` can hide a part of it. */
function ring(side: number, width: number, color: AnimationColor, shown?: ReturnType<typeof trim>): Layer {
  // A stroke extends equally to both sides of its path. For side 60 and width 5, the path's
  // diameter is 54 and the outer edge's is 59, which leaves half a unit on each side. The outer
  // edge stays there for any width.
  return {
    position: [side / 2, side / 2],
    shapes: [circle(side - width - 1), ...(shown ? [shown] : []), stroke(color, width)],
  };
}

/**
 * The two arcs start together, but the one behind also rotates by itself and runs away from the
 * other. Their movements end after whole turns, 360 and 1080 degrees, so the animation can repeat
 * without a jump.
 */
function pending(side: RingSize, end: number): Animation {
  // An arc of 30% of the ring. The third argument moves it around the ring without changing its
  // length.
  const arc = trim(0, 30, steadily([0, 0], [end, 360]));
  const width = RING_WIDTHS[side];
  return {
    version: '5.1.1',
    frameRate: 50,
    frames: [0, end],
    size: [side, side],
    layers: [
      ring(side, width, '[COLOR1]', arc),
      { ...ring(side, width, '[COLOR2]', arc), rotation: steadily([0, 0], [end, 1080]) },
    ],
  };
}

/**
 * The first ring grows in front of the second, which is complete from the start and serves as the
 * track.
 */
function progress(side: RingSize): Animation {
  const width = RING_WIDTHS[side];
  return {
    version: '5.1.1',
    frameRate: 50,
    frames: [0, 136],
    size: [side, side],
    layers: [ring(side, width, '[COLOR1]', trim(0, steadily([0, 0], [136, 100]))), ring(side, width, '[COLOR2]')],
  };
}

/**
 * 47 stripes at this distance span 1203.2, just more than the width of 1200. Change the distance
 * and the number together.
 */
const STRIPE_DISTANCE = 25.6;

const stripes = (): Animation => ({
  version: '5.6.9',
  frameRate: 50,
  frames: [0, 20],
  size: [1200, 37],
  markers: { 1: 0, 2: 20 },
  layers: Array.from({ length: 47 }, (_, index) => {
    // At frame 19, the last one before the end, each stripe is where its right neighbor started:
    // the first moves from 0 to 25.6. The pattern then looks as it did at frame 0, so it can
    // repeat.
    const x = index * STRIPE_DISTANCE;
    return {
      position: steadily([0, [x, 18.5]], [19, [x + STRIPE_DISTANCE, 18.5]]),
      rotation: 35,
      opacity: 40,
      shapes: [box(10, 64), fill(WHITE)],
    };
  }),
});

/**
 * Shared by the ring of a lap and its shadows, which must grow at the same speed to stay aligned.
 */
const fillingUp = () => trim(0, steadily([0, 0], [300, 100]));

/** A ring with an arrow head that fills up within 300 frames. */
const lap = (): Layer[] => [
  { position: [70, 70], rotation: steadily([0, 0], [300, 360]) },
  {
    parent: 0,
    position: [0, -64.5],
    opacity: during([292, 100], [299, 0]),
    shapes: [path('M-2 -3L2 0L-2 3'), stroke('#f6f8fb', 1.8)],
  },
  ring(140, 10, '[COLOR]', fillingUp()),
];

/**
 * `lap()` has to come first: its arrow head refers to its pivot as parent 0. This order also keeps
 * the pale track behind the colored ring.
 */
const circleOnce = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [0, 300],
  size: [140, 140],
  layers: [...lap(), ring(140, 10, '#ebeef4')],
});

/**
 * The second lap is listed first, so it covers the completed first one. `start` shifts its
 * keyframes, which count from 0, to frame 300. Its shadows share the ring's outer edge but are
 * wider, so they show only on the inside, and overlap more closely to the ring. The pale track
 * fades out before the second lap begins.
 */
const circleTwice = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [0, 600],
  size: [140, 140],
  layers: [
    {
      from: 300,
      start: 300,
      // A light shadow separates the second lap from the first.
      layers: [
        ...lap(),
        ...[11, 13, 15, 17].map((width): Layer => ({ ...ring(140, width, INK, fillingUp()), opacity: 5 })),
      ],
    },
    { layers: [...lap(), { ...ring(140, 10, '#ebeef4'), opacity: during([280, 100], [300, 0]) }] },
  ],
});

/**
 * The frames start at 309, not at 0, and the keyframes use the same count. The check mark rises
 * from y 90 to 70, rests until 380, then leaves upwards while it fades. Its path is a closed
 * outline, so it is filled instead of stroked.
 */
const risingCheck = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [309, 400],
  size: [140, 140],
  layers: [
    {
      position: during([309, [70, 90]], [329, [70, 70]], [380, [70, 70]], [400, [70, 50]]),
      opacity: during([313, 0], [318, 100], [392, 100], [397, 0]),
      shapes: [path('M-34 2L-24 -8L-9 7L25 -27L35 -17L-9 27Z'), fill('[COLOR]')],
    },
  ],
});

/** A star that fills up. */
export const ratingStar = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [0, 30],
  size: [80, 80],
  layers: [
    {
      position: [40, 40],
      scale: during([0, [0, 0]], [20, [112, 112]], [29, [100, 100]]),
      shapes: [path(STAR), fill('#f5b32f'), stroke('#f5b32f', 4)],
    },
    { position: [40, 40], shapes: [path(STAR), fill(GREY), stroke(GREY, 4)] },
  ],
});

/**
 * A still image: its only frame is 0, since the end isn't included.
 */
export const blackStar = (): Animation => ({
  version: '5.6.9',
  frameRate: 60,
  frames: [0, 1],
  size: [80, 80],
  layers: [{ position: [40, 40], shapes: [path(STAR), stroke('#000000', 4)] }],
});

/**
 * Functions, so that an animation is built only when it is requested.
 */
export const drawings = {
  bell: () => ringingBell('5.5.2', '[COLOR]', false),
  bellDark: () => ringingBell('5.7.5', '#000000', true),
  bellOutline: smallBell,
  check: drawnCheck,
  typingIndicator: typingDots,
  emailSent: () => mailSent('5.3.4', [0, 125], 7),
  // The same drawing over 180 frames instead of 125, with two more sparkles.
  emailSentLong: () => mailSent('5.5.2', [64, 244], 9),
  outlinedHeart: () => favorite(HEART, '#f4562e', [120, 170]),
  // This burst starts at 80%, hidden behind the star, and comes out as it grows. The heart's
  // starts at 120%, already outside.
  outlinedStar: () => favorite(STAR, '#ffc24b', [80, 126]),
  success,
  // The second number is the length of one round: at 50 frames per second, 120 frames take 2.4
  // seconds, and the small version's 85 take 1.7.
  loaderPending: () => pending(60, 120),
  loaderPendingSmall: () => pending(24, 85),
  loaderPendingMedium: () => pending(36, 100),
  loaderProgress: () => progress(60),
  loaderProgressSmall: () => progress(24),
  loaderProgressMedium: () => progress(36),
  progressBar: stripes,
  progressCircle: circleOnce,
  progressCircleOverlap: circleTwice,
  checkmark: risingCheck,
};
