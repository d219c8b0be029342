import { type FunctionalComponent, h } from '@stencil/core';
import { hostOf } from '../../foundations/hosts';
import { ICONS_VERSION, type SvgType, iconCdn } from '../../foundations/svg-loader';

const ICON_REPOSITORY_URL = `${hostOf('icon-repository')}/nuvra-ui/nuvra-ui-icons`;
const PICTOGRAM_REPOSITORY_URL = ICON_REPOSITORY_URL;

/** Every drawing of a kind with its name, for developers. */
export const Catalogue: FunctionalComponent<{ type: SvgType; names: string[] }> = ({ type, names }) => {
  const Drawing = `nuvra-ui-${type}`;
  return [
    <div class="alert alert-primary" role="alert">
      {type === 'icon' ? 'Icons' : 'Pictograms'} are automatically pulled from our{' '}
      <a href={type === 'icon' ? ICON_REPOSITORY_URL : PICTOGRAM_REPOSITORY_URL} target="_blank">
        Repository
      </a>
      . <br />
      CDN - URL: {iconCdn()}
      <br /> Version: {ICONS_VERSION}
      <br />
      There are currently <b>{names.length}</b> {type}s.
    </div>,
    <div class="wrapper">
      {names.map((name) => (
        <div class="card">
          <Drawing name={name} lazy />
          <p>{name}</p>
        </div>
      ))}
    </div>,
  ];
};
