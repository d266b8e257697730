import { useLatest } from '@vop/controls';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FontLoadService } from '../../services/FontLoadService.ts';
import { type Font, getList } from './fontCatalog.ts';

/** How long the check mark is visible before the dialog closes, in milliseconds. */
const CLOSING_DELAY = 300;

interface FontsProps {
  value: string;
  includeFonts: readonly string[];
  timeout?: number;
  avoidDownload?: boolean;
  /** Called once the chosen font is ready for use. */
  onChosen(font: Font): void;
}

const messageOf = (error: unknown) => {
  const message = typeof error === 'object' && error !== null && 'message' in error ? error.message : error;
  return typeof message === 'string' ? message : undefined;
};

/** The available fonts, which of them are downloaded, and the selected one. A new choice cancels the previous one. */
export function useFonts({ value, includeFonts, timeout, avoidDownload = false, onChosen }: FontsProps) {
  const [fonts] = useState(() => Object.values(getList()).filter((font) => includeFonts.includes(font.value)));
  const [initial] = useState(() => fonts.find((font) => font.value === value) ?? fonts[0]);
  const [selected, setSelected] = useState(avoidDownload ? initial : undefined);
  const [previous, setPrevious] = useState<Font>();
  const [downloaded, setDownloaded] = useState<ReadonlySet<string>>(new Set());
  const [hasErrorOccurred, setErrorOccurred] = useState(false);
  const [errorMessage, setErrorMessage] = useState<string>();

  const choices = useRef(0);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = useLatest(onChosen);

  const addDownloaded = (values: string[]) => setDownloaded((known) => new Set([...known, ...values]));
  const load = ({ uri, fullName, extension }: Font) =>
    avoidDownload ? Promise.resolve() : FontLoadService.getFont(uri, fullName, extension, timeout);

  /** Runs `onReady` after the download, unless the user has chosen another font by then. */
  function whenLoaded(font: Font, onReady: () => void) {
    const choice = ++choices.current;
    clearTimeout(closing.current);
    load(font).then(
      () => {
        addDownloaded([font.value]);
        if (choice !== choices.current) return;
        setPrevious(font);
        onReady();
      },
      (error: unknown) => {
        if (choice !== choices.current) return;
        setErrorOccurred(true);
        setErrorMessage(messageOf(error));
      },
    );
  }

  const loadInitial = useEffectEvent(() => {
    if (avoidDownload) return;
    if (initial) whenLoaded(initial, () => setSelected(initial));
    const checks = fonts.map(async ({ value, fullName, extension }) =>
      (await FontLoadService.isFontDownloaded(fullName, extension)) ? [value] : [],
    );
    Promise.all(checks).then((found) => addDownloaded(found.flat()), console.error);
  });
  useEffect(() => {
    loadInitial();
    return () => clearTimeout(closing.current);
  }, []);

  const resetError = () => {
    setErrorOccurred(false);
    setErrorMessage(undefined);
  };
  return {
    fonts,
    selected,
    hasErrorOccurred,
    errorMessage,
    /** Hides the message. The failed font stays marked. */
    hideMessage: () => setErrorMessage(undefined),
    isReady: (font: Font) => avoidDownload || downloaded.has(font.value),
    choose(font: Font) {
      setSelected(font);
      resetError();
      whenLoaded(font, () => {
        closing.current = setTimeout(() => report.current(font), CLOSING_DELAY);
      });
    },
    /** Goes back to the previous font after a failure. */
    dismiss() {
      if (hasErrorOccurred) setSelected(previous);
      resetError();
    },
  };
}
