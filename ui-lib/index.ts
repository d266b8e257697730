export {
  ActionBar,
  AnimatableManager,
  AnimatedFlatList,
  AnimatedScanner,
  type AnimatedScannerProps,
  AnimatedSectionList,
  Assets,
  AvatarHelper,
  asBaseComponent,
  Badge,
  type BadgeProps,
  BaseComponent,
  BorderRadiuses,
  Button,
  type ButtonProps,
  CalendarContext,
  Card,
  type CardProps,
  Carousel,
  type CarouselHandle,
  type CarouselProps,
  Checkbox,
  type CheckboxProps,
  Chip,
  type ChipProps,
  ChipsInput,
  type ChipsInputHandle,
  type ChipsInputProps,
  ColorPalette,
  type ColorPaletteProps,
  ColorPicker,
  type ColorPickerProps,
  ColorSliderGroup,
  type ColorSliderGroupProps,
  ColorSwatch,
  type ColorSwatchProps,
  Colors,
  Constants,
  type DialogProps,
  Drawer,
  type DrawerItem,
  Fader,
  FieldButton,
  type FieldButtonHandle,
  type FieldButtonProps,
  FloatingButton,
  type FloatingButtonProps,
  GradientSlider,
  type GradientSliderProps,
  GradientView,
  type GradientViewProps,
  GrowingInput,
  type GrowingInputProps,
  HighlighterOverlayView,
  Hint,
  type HintProps,
  HyperlinkText,
  type HyperlinkTextProps,
  hoistStatics,
  type ImageProps,
  type ImageSource,
  Incubator,
  isEmail,
  Keyboard,
  keepFieldFocused,
  keyboardPress,
  ListItem,
  type ListItemProps,
  MaskedInput,
  type MaskedInputHandle,
  type MaskedInputProps,
  Modal,
  type ModalProps,
  NumberSpinner,
  type NumberSpinnerProps,
  PageControl,
  type PageControlProps,
  PanGestureView,
  PanningProvider,
  type PressHandler,
  ProgressBarNew,
  PureBaseComponent,
  RadioButton,
  type RadioButtonProps,
  RadioGroup,
  type RadioGroupProps,
  SafeAreaInsetsManager,
  SafeAreaSpacerView,
  ScrollBar,
  type ScrollBarHandle,
  type ScrollBarProps,
  SectionsWheelPicker,
  type SectionsWheelPickerProps,
  SegmentedControl,
  type SegmentedControlProps,
  Shadows,
  Slider,
  type SliderProps,
  Spacings,
  Switch,
  type SwitchProps,
  startsWithSearch,
  TagsInput,
  Text,
  TextArea,
  TextField,
  type TextFieldHandle,
  type TextFieldProps,
  type TextProps,
  ThemeManager,
  type ThemeProps,
  type ThemeScope,
  Thumbnail,
  type ThumbnailProps,
  Toast,
  type ToastPreset,
  type ToastProps,
  TouchableOpacity,
  type TouchableOpacityProps,
  Typography,
  useLatest,
  View,
  type ViewProps,
  WheelPicker,
  type WheelPickerProps,
  type WindowFrame,
  Wizard,
  type WizardProps,
  type WizardStepProps,
} from '@vop/controls';
export { FlatList, ScrollView, SectionList } from 'react-native';
export type { Animations, AnimationTemplate } from './assets/animations/index.ts';
export type { PictureGroups } from './assets/index.ts';
export {
  ActionSheet,
  type ActionSheetGridOption,
  type ActionSheetOption,
  type ActionSheetProps,
  type DismissReason,
} from './components/ActionSheet/ActionSheet.tsx';
export {
  AlertButtonStyle,
  type AlertData,
  AlertErrorResultType,
  type AlertPreset,
  AlertPresets,
  AlertValidResultType,
  showAlert,
} from './components/Alert/showAlert.ts';
export { Anchor } from './components/Anchor/Anchor.ts';
export { AnimatedFeedback, type AnimatedFeedbackProps } from './components/AnimatedFeedback/AnimatedFeedback.tsx';
export { AutocompleteList, type AutocompleteListProps } from './components/AutocompleteList/AutocompleteList.tsx';
export { Avatar, type AvatarProps, AvatarSize } from './components/Avatar/Avatar.tsx';
export { AvatarStrip, type AvatarStripProps } from './components/AvatarStrip/AvatarStrip.tsx';
export { BadgedButton, type BadgedButtonProps } from './components/BadgedButton/BadgedButton.tsx';
export { Banner, BannerActionType, BannerMessageType, type BannerProps } from './components/Banner/Banner.tsx';
export { BarChart, type BarChartProps, type BarChartSegment } from './components/BarChart/BarChart.tsx';
export {
  CalendarContextProvider,
  type CalendarContextProviderProps,
} from './components/Calendars/CalendarContextProvider.tsx';
export { CalendarList, type CalendarListProps } from './components/Calendars/CalendarList.tsx';
export { ExpandableCalendar, type ExpandableCalendarProps } from './components/Calendars/ExpandableCalendar.tsx';
export { Agenda, AgendaList, Calendar } from './components/Calendars/toolkitViews.tsx';
export { WeekCalendar, type WeekCalendarProps } from './components/Calendars/WeekCalendar.tsx';
export { Chat } from './components/Chat/Chat.ts';
export type { ChatInputHandle } from './components/Chat/ChatInput.tsx';
export { ChipsList, type ChipsListProps } from './components/ChipsList/ChipsList.tsx';
export {
  CollapsingHeader,
  type CollapsingHeaderHandle,
  type CollapsingHeaderProps,
} from './components/CollapsingHeader/CollapsingHeader.tsx';
export { CollapsingHeaderChild } from './components/CollapsingHeader/CollapsingHeaderChild.tsx';
export { ConnectivityBar, type ConnectivityBarProps } from './components/ConnectivityBar/ConnectivityBar.tsx';
export { CoverImageUpload, type CoverImageUploadProps } from './components/CoverImageUpload/CoverImageUpload.tsx';
export { DataSyncer, type DataSyncerProps } from './components/DataSyncer/DataSyncer.tsx';
export { DateRangePicker, type DateRangePickerProps } from './components/DateRangePicker/DateRangePicker.tsx';
export type { DateRange } from './components/DateRangePicker/dateRange.ts';
export { DateTimePicker, type DateTimePickerProps } from './components/DateTimePicker/DateTimePicker.tsx';
export { Dialog } from './components/Dialog/Dialog.tsx';
export { Divider, type DividerProps } from './components/Divider/Divider.tsx';
export { DurationPicker, type DurationPickerProps } from './components/DurationPicker/DurationPicker.tsx';
export { ErrorScreen, type ErrorScreenProps } from './components/ErrorScreen/ErrorScreen.tsx';
export { ErrorSection, type ErrorSectionProps } from './components/ErrorSection/ErrorSection.tsx';
export { ExpandableSection, type ExpandableSectionProps } from './components/ExpandableSection/ExpandableSection.tsx';
export { FeatureHighlight, type FeatureHighlightProps } from './components/FeatureHighlight/FeatureHighlight.tsx';
export { ChipItem, type ChipItemProps } from './components/FilterChips/ChipItem.tsx';
export { FilterChips, type FilterChipsProps } from './components/FilterChips/FilterChips.tsx';
export { FontPicker, type FontPickerProps } from './components/FontPicker/FontPicker.tsx';
export { Form, type FormHandle, type FormProps } from './components/Form/Form.tsx';
export { removeFormDrafts } from './components/Form/useFormDraft.ts';
export { Gallery, type GalleryProps } from './components/Gallery/Gallery.tsx';
export type { GalleryItem } from './components/Gallery/galleryItem.ts';
export { GalleryPreview, type GalleryPreviewProps } from './components/GalleryPreview/GalleryPreview.tsx';
export { GridListItem, type GridListItemProps } from './components/GridView/GridListItem.tsx';
export { GridView, type GridViewProps } from './components/GridView/GridView.tsx';
export { Image } from './components/Image/Image.tsx';
export { InAppNotification, type InAppNotificationProps } from './components/InAppNotification/InAppNotification.tsx';
export { Label, type LabelProps, LabelSize } from './components/Label/Label.tsx';
export { AgendaDateTime, type AgendaDateTimeProps } from './components/List/AgendaDateTime.tsx';
export { List } from './components/List/List.ts';
export { Loader, type LoaderProps, LoaderSize, LoaderType } from './components/Loader/Loader.tsx';
export { LoaderScreen } from './components/LoaderScreen/LoaderScreen.tsx';
export type { PickedLocation } from './components/LocationPicker/getLabel.ts';
export { LocationPicker, type LocationPickerProps } from './components/LocationPicker/LocationPicker.tsx';
export {
  LottieAnimation,
  type LottieAnimationHandle,
  type LottieAnimationProps,
} from './components/LottieAnimation/LottieAnimation.tsx';
export { MainInput } from './components/MainInput/MainInput.tsx';
export { getCoordinatesFromLocation, getLocationFromCoordinates } from './components/MapView/geocoding.ts';
export { MapView, type MapViewProps } from './components/MapView/MapView.tsx';
export { type MediaElement, MediaItem, type MediaItemProps } from './components/MediaItem/MediaItem.tsx';
export { NavigationComponents } from './components/NavigationComponents/TopBarButtonLoader.tsx';
export { Note, type NoteProps } from './components/Note/Note.tsx';
export { PhoneInput, type PhoneInputHandle, type PhoneInputProps } from './components/PhoneInput/PhoneInput.tsx';
export { Picker, type PickerProps } from './components/Picker/Picker.tsx';
export { PriceInput, type PriceInputProps } from './components/PriceInput/PriceInput.tsx';
export { SearchInput } from './components/SearchInput/SearchInput.tsx';
export type { SearchInputHandle, SearchInputProps } from './components/SearchInput/searchInputProps.ts';
export { Selectable, type SelectableProps } from './components/Selectable/Selectable.tsx';
export { SelectionBox, type SelectionBoxProps } from './components/SelectionBox/SelectionBox.tsx';
export { SkeletonView, type SkeletonViewProps } from './components/SkeletonView/SkeletonView.tsx';
export { Slide, type SlideProps } from './components/Slide/Slide.tsx';
export { SlideShow, type SlideShowProps } from './components/SlideShow/SlideShow.tsx';
export { StackAggregator, type StackAggregatorProps } from './components/StackAggregator/StackAggregator.tsx';
export { StateScreen, type StateScreenProps } from './components/StateScreen/StateScreen.tsx';
export { Stepper, type StepperProps } from './components/Stepper/Stepper.tsx';
export { TabBar, type TabBarProps } from './components/TabBar/TabBar.tsx';
export { TabController, type TabControllerProps } from './components/TabController/TabController.tsx';
export { TimeInput, type TimeInputHandle, type TimeInputProps } from './components/TimeInput/TimeInput.tsx';
export { TimePicker, type TimePickerProps } from './components/TimePicker/TimePicker.tsx';
export { ToggleButton, type ToggleButtonProps } from './components/ToggleButton/ToggleButton.tsx';
export { TopBar, type TopBarProps } from './components/TopBar/TopBar.tsx';
export { TopBarPicker } from './components/TopBar/TopBarPicker.tsx';
export { Validators } from './components/Validators/Validators.ts';
export { Video, type VideoProps } from './components/Video/Video.tsx';
export { VopMedia, type VopMediaProps } from './components/Video/VopMedia.tsx';
export { VideoPlayer, type VideoPlayerProps } from './components/VideoPlayer/VideoPlayer.tsx';
export { VisualPicker, type VisualPickerProps } from './components/VisualPicker/VisualPicker.tsx';
export { VopStepper, type VopStepperProps } from './components/VopStepper/VopStepper.tsx';
export { WebView } from './components/WebView/WebView.tsx';
export { asConnectedKeyboard } from './screenShell/asConnectedKeyboard.tsx';
export { asVopComponent, type VopComponentProps } from './screenShell/asVopComponent.tsx';
export { asVopScreen, type VopScreenOptions, type VopScreenProps } from './screenShell/asVopScreen.tsx';
export {
  dismissActionSheet,
  dismissFooter,
  openActionSheet,
  setErrorBoundaryProps,
  showFooter,
  toggleToast,
} from './screenShell/GlobalUiStore.tsx';
export { Ids } from './screenShell/Ids.ts';
export { showToast } from './screenShell/showToast.ts';
export {
  AvatarService,
  type ConnectionListenerProps,
  type ConnectionProps,
  FontLoadService,
  ImageService,
  LocationServices,
  type PlacePrediction,
  VopMediaApi,
  withConnectionState,
} from './services/index.ts';
export { pressReporter } from './services/pressReporter.ts';
export type { ServiceHosts } from './services/serviceHosts.ts';
export { setupUiLibrary } from './start.ts';
export { PaletteColors } from './style/colors.ts';
export { useOrientation } from './style/dimensions.ts';
export { NavigationConstants, StatusBarStyle } from './style/navigation/NavigationConstants.ts';
export { NavigationStyle } from './style/navigation/NavigationStyle.ts';
export { VopNavigation } from './style/navigation/VopNavigation.ts';
export { Dividers } from './style/shadows.ts';
export { TabletView, type TabletViewProps } from './style/TabletView.tsx';
export { ThemeView, type ThemeViewProps } from './style/ThemeView.tsx';
export { createStyles } from './style/tokens.ts';
