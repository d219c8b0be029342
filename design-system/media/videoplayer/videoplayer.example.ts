import { videoplayer } from '../../foundations/schemes/videoplayer';
import { example } from '../../gallery/example';

// The sandbox's platform and YouTube take any id, so the same `src` serves all three types.
export default example({
  tag: 'nuvra-ui-videoplayer',
  family: videoplayer,
  wide: true,
  props: { src: '/sandbox/video/seconds.webm', posterImage: true },
  content: '<nuvra-ui-image slot="image" src="/sandbox/pictures/wind.svg"></nuvra-ui-image>',
  variants: {
    headline: ['So entsteht Ökostrom'],
    type: ['moving-image', 'youtube'],
    posterImage: [false],
    autoplay: [true],
    hideMuteButton: [true],
    shadowOnVideo: [true],
    src: ['/sandbox/video/missing.mp4'],
  },
});
