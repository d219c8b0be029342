import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';

/** The version that the app's start page asks for. */
const version = '2.20.0';

/** Our names, and what draws them in @mdi/svg. What no set has, we drew ourselves: see the folder beside this file. */
const borrowed: Record<string, string> = {
  add: 'plus',
  alert: 'alert-outline',
  arrow_down: 'arrow-down',
  arrow_left: 'arrow-left',
  arrow_right: 'arrow-right',
  arrow_up: 'arrow-up',
  bulletlist: 'circle-medium',
  calendar: 'calendar-month-outline',
  camera: 'camera-outline',
  car_electric: 'car-electric-outline',
  checkbox_checked_inverted: 'checkbox-marked',
  chevron_small_down: 'chevron-down',
  chevron_small_left: 'chevron-left',
  chevron_small_right: 'chevron-right',
  chevron_small_up: 'chevron-up',
  clock: 'clock-outline',
  close: 'close',
  contract: 'file-sign',
  credit_card: 'credit-card-outline',
  currency_euro: 'currency-eur',
  download: 'tray-arrow-down',
  dragndrop: 'content-copy',
  edit: 'square-edit-outline',
  edit_no_line: 'pencil-outline',
  electricity: 'lightning-bolt-outline',
  favourite: 'heart',
  favourite_outline: 'heart-outline',
  fax: 'fax',
  file: 'file-outline',
  file_pdf: 'file-pdf-box',
  fullscreen_enter: 'fullscreen',
  fullscreen_exit: 'fullscreen-exit',
  gas: 'fire',
  get_in_touch: 'forum-outline',
  gift: 'gift-outline',
  home: 'home-outline',
  home_add_solution: 'home-plus-outline',
  info: 'information-outline',
  link_external: 'open-in-new',
  location: 'map-marker-outline',
  logout: 'logout',
  meter_read: 'counter',
  more: 'dots-horizontal',
  notification: 'email',
  notification_bell: 'bell-outline',
  notification_outline: 'email-outline',
  open_maximize: 'arrow-expand',
  option: 'menu',
  password_invisible: 'eye-off-outline',
  password_visible: 'eye-outline',
  pause: 'pause',
  payment: 'hand-coin-outline',
  phone: 'phone',
  play: 'play',
  radio_checkbox_ring: 'radiobox-blank',
  radio_checkbox_ring_02: 'radiobox-marked',
  radio_checkbox_tick: 'check',
  rating_negative: 'thumb-down-outline',
  rating_positive: 'thumb-up-outline',
  reload: 'reload',
  save_2: 'piggy-bank-outline',
  search: 'magnify',
  social_connect: 'account-group-outline',
  social_facebook: 'facebook',
  social_instagram: 'instagram',
  social_linked_in: 'linkedin',
  social_pinterest: 'pinterest',
  social_snapchat: 'snapchat',
  social_spotify: 'spotify',
  social_tiktok: 'music-note',
  social_twitter: 'twitter',
  social_youtube: 'youtube',
  subtract: 'minus',
  swap: 'swap-horizontal',
  talk_to_us: 'phone-in-talk-outline',
  trash_bin: 'trash-can-outline',
  upload: 'tray-arrow-up',
  user_outline: 'account-outline',
  value_proposition: 'check-decagram-outline',
  video_replay: 'replay',
  volume_mute: 'volume-off',
  volume_normal: 'volume-high',
};

const mdi = join(createRequire(import.meta.url).resolve('@mdi/svg/package.json'), '../svg');
const own = join(import.meta.dirname, 'icons');

const ours = (type: string) =>
  readdirSync(join(own, type)).map((file) => [basename(file, '.svg'), join(own, type, file)] as const);
const theirs = Object.entries(borrowed).map(([name, id]) => [name, join(mdi, `${id}.svg`)] as const);

/**
 * `type` names three places: the source folder of our own drawings, the target folder with an
 * added "s", and the sizes file. So `icon` leads to `icons/` and `metadata/icon-sizes.json`.
 */
const kinds = [
  { type: 'icon', size: 32, drawings: [...ours('icon'), ...theirs] },
  { type: 'pictogram', size: 96, drawings: ours('pictogram') },
];

/** Writes the icon set as the elements ask for it: a file for each name, and the sizes of all. */
export function buildIcons(cdn: string): void {
  const set = join(cdn, 'icons', version);
  // Clears this version only, so that a drawing since renamed or removed doesn't linger. `force`
  // lets the first run pass, when there is no folder yet.
  rmSync(set, { recursive: true, force: true });
  mkdirSync(join(set, 'metadata'), { recursive: true });
  for (const { type, size, drawings } of kinds) {
    const sizes: Record<string, { width: number; height: number }> = {};
    // Needs no `recursive`: the line that made `metadata` has made `set` too, and the old folder
    // is gone.
    mkdirSync(join(set, `${type}s`));
    // Sorts a copy, which gives the sizes file a steady order and leaves `kinds` as it was. If a
    // name stands in both lists, the borrowed drawing comes second and overwrites our own.
    for (const [name, file] of drawings.toSorted(([a], [b]) => a.localeCompare(b))) {
      // Takes the view box and all between the opening and the closing tag. Attributes before
      // `viewBox`, such as a width, are dropped. A file that doesn't match yields null, and taking
      // that apart throws, which ends the build.
      const [, viewBox, shapes] = /viewBox="(.+?)">(.+)<\/svg>/s.exec(readFileSync(file, 'utf8'))!;
      // Only the outer size changes: a drawing with the view box `0 0 24 24` keeps its coordinates
      // and is scaled to 32 by 32 as an icon.
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${viewBox}">${shapes}</svg>`;
      writeFileSync(join(set, `${type}s`, `${name}.svg`), svg);
      sizes[name] = { width: size, height: size };
    }
    writeFileSync(join(set, 'metadata', `${type}-sizes.json`), JSON.stringify(sizes));
  }
}

if (import.meta.filename === process.argv[1]) buildIcons('dist/cdn');
