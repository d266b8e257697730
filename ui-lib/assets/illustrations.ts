/*
 * Gives a small set of pictures the many names under which screens ask for them. `named` expands
 * one picture into an object with an entry per name, and the spreads merge these objects into flat
 * groups, so a lookup is a plain property read. Replacing an import changes the picture for all
 * the names in its lists, also across groups: `logoDesign`, `chat`, `calendar` and `shop` serve
 * both `illustrations` and `visuals`. To give a single name its own picture, move it out of its
 * list into a new one.
 */
import { registerPicture } from '@vop/platform';
import fileArchive from './lucide/file-archive.svg';
import fileImage from './lucide/file-image.svg';
import filePlay from './lucide/file-play.svg';
import fileSheet from './lucide/file-spreadsheet.svg';
import file from './lucide/file-text.svg';
import folder from './lucide/folder.svg';
import filePresentation from './lucide/presentation.svg';
import trash from './lucide/trash-2.svg';
import alert from './pictures/alert.svg';
import avatar from './pictures/avatar.svg';
import bell from './pictures/bell.svg';
import calendar from './pictures/calendar.svg';
import chat from './pictures/chat.svg';
import cloud from './pictures/cloud.svg';
import cloudAddress from './pictures/cloud.svg?url&inline';
import cover from './pictures/cover.svg';
import emptyBox from './pictures/empty-box.svg';
import lock from './pictures/lock.svg';
import logoDesign from './pictures/logo-design.svg';
import mail from './pictures/mail.svg';
import mailFailed from './pictures/mail-failed.svg';
import mailSent from './pictures/mail-sent.svg';
import missingPicture from './pictures/missing-picture.svg';
import shop from './pictures/shop.svg';
import success from './pictures/success.svg';

/**
 * Repeats one picture under several names: `named(mailSent, ['emailSend', 'emailSent'])` returns
 * an object in which both keys hold `mailSent`. `Object.fromEntries` alone would lose the names
 * and allow any string as a key. The `Name` parameter captures the literal strings and the cast
 * puts them back, so a misspelled illustration is a compile error where it is used. Because of the
 * cast, the compiler doesn't check that the keys and the list agree; the code does that by mapping
 * the same list.
 */
const named = <Name extends string>(picture: number, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, picture])) as Record<Name, number>;

/**
 * Later spreads win, so a name listed twice would silently take the picture of the later list.
 * Names are case-sensitive and are looked up exactly as written, as with `goToDesktop` and
 * `GoToDesktopFTE`. A suffix such as `Small` or `Medium` doesn't change the size:
 * `challengesCommunitySmall` and `setupForumMedium` are the same `chat` picture. The exception is
 * `cloudSmall`, which is registered separately at 80 by 60 from the same file as `cloud`. The keys
 * feed the `AssetGroups` type, so removing one breaks code that still reads it.
 */
export const illustrations = {
  ...named(alert, ['cancelledBooking', 'error', 'errorGeneral', 'updateAppAlert']),
  ...named(mail, ['emailLoveLetter', 'emailNotification', 'inviteCode', 'setupInviteCodeMedium', 'verificationEmail']),
  ...named(mailSent, ['emailSend', 'emailSent']),
  ...named(mailFailed, ['emailDeclined', 'emailError', 'linkExpired']),
  ...named(lock, ['cameraAccess', 'errorLoggedOut', 'groupsNotAvailableContent', 'password']),
  ...named(logoDesign, [
    'aboutTheVopApp',
    'goToDesktop',
    'GoToDesktopFTE',
    'loginCustomize',
    'loginEngage',
    'loginOnlinePresence',
    'loginProductivity',
    'publishYourSite',
    'editor',
  ]),
  ...named(cloud, ['cloud', 'noConnection']),
  ...named(emptyBox, [
    'challengesAddContent',
    'challengesBlankTemplateMedium',
    'challengesNutritionPlanSmall',
    'challengesOnlineCourseSmall',
    'challengesSomethingElseSmall',
    'emptyStateGeneral',
    'emptyStateWelcome',
    'folderIsEmpty',
    'mediaManagerEmptyState',
    'mediaManagerFilesAndFolders',
    'setupBlogMedium',
    'trashIsEmpty',
    'textBelowMultiImagesLayout',
  ]),
  ...named(chat, [
    'challengesCommunitySmall',
    'challengesPersonalCoachingSmall',
    'chatNoChats',
    'chatSeeNewVisitors',
    'forumMorePostsMedium',
    'forumNewCategoryMedium',
    'forumNewPostMedium',
    'forumSettingsSmall',
    'groupFitness',
    'groupGeneral',
    'onlineSessionCardMedium',
    'placeholderGroup',
    'QASessionBanner',
    'setupForumMedium',
    'setupGroupMedium',
  ]),
  ...named(calendar, [
    'eventsDraftEventsSmall',
    'eventsPublishedEventsSmall',
    'keyboardAppointmentPlaceholderLarge',
    'keyboardAppointmentPlaceholderSmall',
    'keyboardClassPlaceholderLarge',
    'keyboardClassPlaceholderSmall',
    'newBooking',
    'newReservation',
    'eateriesReservationsEmptyState',
    'setupBookingsMedium',
    'setupEventsMedium',
  ]),
  ...named(shop, [
    'businessLine',
    'generalNewPaymentSystem',
    'newOrder',
    'paymentMedium',
    'eateriesDishesEmptyState',
    'eateriesMenuSectionsEmptyState',
    'eateriesMenusEmptyState',
    'eateriesOrdersEmptyState',
    'setupSellMedium',
    'storesConnectPaymentMethod',
    'subscriptionsEmptyState',
    'upgradeSaveNow',
  ]),
  ...named(success, [
    'challengesFitnessGoalSmall',
    'checklist',
    'loyaltyProgramEarnPoints',
    'paidInvoice',
    'rateReview',
    'successConfetti',
    'successSetup',
  ]),
  ...named(bell, [
    'chatVisitorsNotificationsOff',
    'eventUpdatesBanner',
    'megaphone',
    'notificationsMuted',
    'notificationsOff',
    'notificationsOn',
  ]),
  ...named(missingPicture, [
    'defaultPlaceholder',
    'defaultThumbnail',
    'hotelsPlaceholderList',
    'keyboardProductPlaceholderLarge',
    'keyboardProductPlaceholderSmall',
    'placeholderMissingImage',
    'productPlaceholderLarge',
    'productPlaceholderList',
    'productPlaceholderSmall',
  ]),
  ...named(cover, [
    'coverPlaceholder',
    'hotelsPlaceholderHeader',
    'spaceDefaultCover_1',
    'spaceDefaultCover_2',
    'spaceDefaultCover_3',
    'spaceDefaultCover_4',
  ]),
  ...named(avatar, ['defaultAvatar', 'defaultGroupAvatar']),
  ...named(folder, ['filesMyFolderXSmall', 'filesVopFolderXSmall', 'richContentFolderSmall']),
  ...named(file, [
    'filesBooksXSmall',
    'filesDocXSmall',
    'filesPDFXSmall',
    'filesTXTXSmall',
    'filesUnknownXSmall',
    'filesWordXSmall',
    'richContentDOCFileSmall',
    'richContentFileSmall',
    'richContentPDFFileSmall',
  ]),
  ...named(fileImage, ['filesImageXSmall', 'richContentImageFileSmall']),
  ...named(filePlay, ['filesPlayXSmall', 'filesSoundXSmall', 'richContentVideoAudioFileSmall']),
  ...named(filePresentation, ['filesPPTXSmall', 'filesPresentationXSmall', 'richContentPTTFileSmall']),
  ...named(fileSheet, ['filesSheetsXSmall', 'filesXLSXSmall', 'richContentXLSFileSmall']),
  ...named(trash, ['filesTrashXSmall']),
  ...named(fileArchive, ['filesZipXSmall']),
  cloudSmall: registerPicture(cloudAddress, 80, 60),
};

/** Onboarding and promotional pictures of the family's apps. */
export const visuals = {
  ...named(logoDesign, [
    'forkoWelcome',
    'keeperDownloadTheApp',
    'plazoCustomizeStore',
    'plazoMobileUpdate',
    'plazoZazadovUdus',
  ]),
  ...named(chat, [
    'stamoChatMembers',
    'stamoInviteMembers',
    'stamoProfileMembers',
    'membersActions',
    'keeperChatOnboarding',
    'keeperSiteInbox',
    'keeperSiteInboxEN',
    'eateriesCommunicate',
    'plazoInviteMembers',
  ]),
  ...named(calendar, ['stamoBookServices', 'eateriesTableReservation']),
  ...named(shop, ['keeperSiteOrderAnalytics', 'keeperSiteOrderAnalyticsEN', 'eateriesFoodOrdering']),
};

/**
 * A group of its own, so that it is registered as `placeholders` next to `illustrations`. It
 * shares `missingPicture` with names such as `defaultPlaceholder` there, and a new import would
 * change both.
 */
export const placeholders = { blog: missingPicture };
