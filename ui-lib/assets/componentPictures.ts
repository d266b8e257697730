import angry from './lucide/angry.svg';
import annoyed from './lucide/annoyed.svg';
import frown from './lucide/frown.svg';
import heart from './lucide/heart.svg';
import laugh from './lucide/laugh.svg';
import meh from './lucide/meh.svg';
import partyPopper from './lucide/party-popper.svg';
import pause from './lucide/pause.svg';
import play from './lucide/play.svg';
import replay from './lucide/repeat.svg';
import seekBackward from './lucide/rotate-ccw.svg';
import seekForward from './lucide/rotate-cw.svg';
import smile from './lucide/smile.svg';
import smilePlus from './lucide/smile-plus.svg';
import thumbsDown from './lucide/thumbs-down.svg';
import thumbsUp from './lucide/thumbs-up.svg';
import blockedTime from './pictures/blocked-time.svg';
import dismissButton from './pictures/dismiss.svg';
import gifLabel from './pictures/gif-label.svg';
import headerMaskGradient from './pictures/header-mask.svg';
import iconSmallShadow from './pictures/icon-shadow.svg';
import videoOverlaysDark from './pictures/shade-dark.svg';
import videoOverlaysLight from './pictures/shade-light.svg';
import starEmpty from './pictures/star-empty.svg';
import starFull from './pictures/star-full.svg';
import starHalf from './pictures/star-half.svg';

/** Pictures that are parts of components. */
export const components = {
  blockedTime,
  dismissButton,
  gifLabel,
  headerMaskGradient,
  iconSmallShadow,
  playButton: play,
  ratingStarBigEmpty: starEmpty,
  ratingStarBigHalf: starHalf,
  ratingStarBigFull: starFull,
  ratingStarSmallEmpty: starEmpty,
  ratingStarSmallFull: starFull,
  reactionAngry: angry,
  reactionAngryMedium: angry,
  reactionClapping: partyPopper,
  reactionClappingMedium: partyPopper,
  reactionFace: smilePlus,
  reactionHappy: smile,
  reactionHappyMedium: smile,
  reactionHeart: heart,
  reactionHeartMedium: heart,
  reactionLaughingTears: laugh,
  reactionLaughingTearsMedium: laugh,
  reactionSad: frown,
  reactionSadMedium: frown,
  reactionSurprised: meh,
  reactionSurprisedMedium: meh,
  reactionThinking: annoyed,
  reactionThinkingMedium: annoyed,
  reactionThumb: thumbsUp,
  reactionThumbFull: thumbsUp,
  reactionThumbUp: thumbsUp,
  reactionThumbUpMedium: thumbsUp,
  seekForward,
  seekBackward,
  videoOverlaysLight,
  videoOverlaysDark,
  videoPauseL: pause,
  videoPlayL: play,
  videoReplayS: replay,
  voteDown: thumbsDown,
  voteUp: thumbsUp,
};
