// The design system as the app sees it. Building blocks that only few need are imported from their own modules.

export { Browser } from "./browser/Browser";
export { HtmlOrPdf } from "./browser/HtmlOrPdf";
export { Button } from "./button/Button";
export { Card } from "./cards/Card";
export { CardTypes, CardVariants } from "./cards/variants";
export { Carousel } from "./carousel/Carousel";
export { Grid, XAxis, YAxis } from "./charts/Axes";
export { Chart } from "./charts/Chart";
export { ChartTooltip } from "./charts/ChartTooltip";
export {
  BORDER_RADIUS,
  ChartVariant,
  canvas2graph,
  canvasCoordinates,
  DEFAULT_LINE_WIDTH,
  DEFAULT_X_TICKS_NUMBER,
  DEFAULT_Y_TICKS_NUMBER,
  POINTER_HEIGHT,
  POINTER_WIDTH,
  SCALE_FACTOR,
  SVG_DEFAULT_SIZE,
  TEXT_HEIGHT,
  TEXT_WIDTH,
  TOOLTIP_HEIGHT,
  TOOLTIP_WIDTH,
} from "./charts/geometry";
export { Draggable } from "./draggable/Draggable";
export { EmptyState } from "./emptyState/EmptyState";
export { ScrolledEmptyState } from "./emptyState/ScrolledEmptyState";
export { validatePhoneNumber } from "./fields/phoneNumber";
export { TextField } from "./fields/TextField";
export { TextFieldBase } from "./fields/TextFieldBase";
export { TextFieldPhone } from "./fields/TextFieldPhone";
export { TextFieldPhoneBase } from "./fields/TextFieldPhoneBase";
export { requireText, TextFieldFormDefaults } from "./fields/useFormField";
export { VerificationInput } from "./fields/VerificationInput";
export { FilterSelect } from "./filterSelect/FilterSelect";
export { FilterSelectModal } from "./filterSelect/FilterSelectModal";
export { BackHeader } from "./header/BackHeader";
export { Header } from "./header/Header";
export { makeButtonParser, renderButton } from "./header/headerButtons";
export { usePageTitle } from "./header/usePageTitle";
export { Icon } from "./icon/Icon";
export { Image } from "./image/Image";
export { BatteryLevelIndicator } from "./indicators/BatteryLevelIndicator";
export { ProgressIndicator } from "./indicators/ProgressIndicator";
export { ColorIndicator } from "./led-strip/ColorIndicator";
export { ColorStrip } from "./led-strip/ColorStrip";
export { LedStripPatternSelect } from "./led-strip/LedStripPatternSelect";
export { LedStripSegmentEdit } from "./led-strip/LedStripSegmentEdit";
export {
  ColorStripPattern,
  DEFAULT_SEGMENTS_NUMBER,
  Effects,
  getLedStripSegments,
  getRandomColor,
  SegmentModes,
} from "./led-strip/patterns";
export { ListItem, type ListItemProps } from "./list/ListItem";
export { ListItemLetterBullet } from "./list/ListItemBullet";
export { withListItemSelectable } from "./list/ListItemSelectable";
export { withListItemSwipeable } from "./list/ListItemSwipeable";
export { TextIcon } from "./list/TextIcon";
export { ListItemVariants } from "./list/variants";
export { CloudWait } from "./loading/CloudWait";
export { LoadingIndicator } from "./loading/LoadingIndicator";
export { LottieView } from "./loading/LottieView";
export { RefreshLoader } from "./loading/RefreshLoader";
export { Avatar } from "./marks/Avatar";
export { Badge, BadgeSize, BadgeType } from "./marks/Badge";
export { Tag } from "./marks/Tag";
export { NotificationStack, useHasNotices, useNotificationStack } from "./notifications/NotificationStack";
export { HalfSheet } from "./overlays/HalfSheet";
export { Overlays } from "./overlays/Overlays";
export { ImageTextActionPage } from "./pageTemplates/ImageTextActionPage";
export { MultiUserOverlay } from "./pageTemplates/MultiUserOverlay";
export { CupsPicker } from "./pickers/CupsPicker";
export { RollPicker } from "./pickers/RollPicker";
export { Slider } from "./pickers/Slider";
export { TimePicker } from "./pickers/TimePicker";
export { getSharedComponent, registerSharedComponent } from "./registry";
export { CameraControl, type CameraControlSegment } from "./rings/CameraControl";
export type { SliderEntry } from "./rings/CenterSlider";
export { CenterUi, type CenterUiProps } from "./rings/CenterUi";
export { CircularProgressBar } from "./rings/CircularProgressBar";
export type { ColorReport } from "./rings/ColorPicker";
export { Ring, type RingProps } from "./rings/Ring";
export { RingVariants } from "./rings/RingVariants";
export { Sector } from "./rings/Sector";
export type { SegmentReport } from "./rings/SegmentPicker";
export type { SliderReport } from "./rings/SliderRing";
export { IconCenterUiV2, TextCenterUiV2 } from "./rings/second-generation/CenterUiV2";
export { DEFAULT_CYCLE_COLOR_STEPS, DEFAULT_DECIBELS_PATTERN } from "./rings/second-generation/geometry";
export {
  addColorHistoryItemByDeviceId,
  addTemperatureHistoryItemByDeviceId,
  type ColorHistoryItem,
  getColorHistoryItemsByDeviceId,
  getTemperatureHistoryItemsByDeviceId,
  getTemperatureIndexByDeviceId,
  setTemperatureIndexByDeviceId,
  type TemperatureHistoryItem,
} from "./rings/second-generation/history";
export { Rings, RingV2 } from "./rings/second-generation/RingV2";
export type { RingChangeEvent } from "./rings/second-generation/ringChange";
export { DualSliderCenterUiV2, SingleSliderCenterUiV2 } from "./rings/second-generation/SliderCenterUiV2";
export { segments } from "./rings/segments";
export { type CountDownHandle, TimerRunning, TimerRunningVariant } from "./rings/TimerRunning";
export type { LevelReport } from "./rings/useFill";
export { ActionScreen } from "./screen/ActionScreen";
export { Screen } from "./screen/Screen";
export { UnsavedChangesAlert } from "./screen/UnsavedChangesAlert";
export { Shadow, withShadow } from "./shadow/Shadow";
export { SlidingTitleHeader } from "./slidingTitleHeader/SlidingTitleHeader";
export { getSnackbarPresets } from "./snackbar/presets";
export { Snackbar } from "./snackbar/Snackbar";
export { SnackbarDuration } from "./snackbar/snackbarProps";
export { type Deletion, useUndoableDeletion } from "./snackbar/useUndoableDeletion";
export { SubControl } from "./subControl/SubControl";
export { TabBar } from "./tabBar/TabBar";
export { Text } from "./text/Text";
export { TimeLine } from "./timeline/TimeLine";
export { MotionType } from "./timeline/timeScale";
export { Checkbox } from "./toggles/Checkbox";
export { LabelToggle, LabelToggleStates } from "./toggles/LabelToggle";
export { Switch } from "./toggles/Switch";
export { WordedSwitch } from "./toggles/WordedSwitch";
export { Tooltip } from "./tooltip/Tooltip";
export { TooltipVariants, useTooltip } from "./tooltip/useTooltip";
export {
  OnboardingAction,
  OnboardingContext,
  OnboardingInfoDefault,
  OnboardingStatus,
} from "./tour";
export { VideoPlayer } from "./video/VideoPlayer";
