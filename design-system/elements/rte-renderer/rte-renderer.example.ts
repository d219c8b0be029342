/*
 * Describes rich text in two kinds of markup for one element. The default content carries classes
 * that start with ql-, two ordered items and two quotes in a row. The variant of content adds task
 * and bullet items, right alignment and a table, and rteSource switches to plain markup.
 */
import { rteRenderer } from '../../foundations/schemes/rte-renderer';
import { example } from '../../gallery/example';

const quote = '<blockquote>Abgerechnet wird einmal im Jahr.</blockquote>';
/**
 * The kind of list sits on each item in data-list, not in the tag around it, so item('checked')
 * and item('bullet') can share one ol.
 */
const item = (list: string) => `<li data-list="${list}"><span class="ql-ui"></span>Zähler ablesen</li>`;

export default example({
  tag: 'nuvra-ui-rte-renderer',
  family: rteRenderer,
  props: {
    content:
      '<p><span class="ql-font-abstract nuvra-abstract">Ihre Abrechnung kommt im Mai.</span></p>' +
      '<p>Per <strong>Post</strong> oder <a href="#mail">E-Mail</a>, und der Ausstoß von CO<sub>2</sub> steht darin.</p>' +
      `<ol>${item('ordered')}${item('ordered')}</ol>${quote}${quote}` +
      '<h6>Fragen?</h6><p><span class="ql-font-copy-small nuvra-copy-small">Rufen Sie uns an.</span></p>',
  },
  variants: {
    rteSource: ['aem'],
    content: [
      '<p>Vorher</p><p><span class="ql-font-subheadline">Zu tun</span></p>' +
        `<ol>${item('checked')}${item('unchecked')}${item('bullet')}</ol><p class="ql-align-right">Rechts</p>` +
        `<ul>${item('ordered')}${item('bullet')}</ul>` +
        '<table class="quill-better-table"><tr><td>Strom</td><td data-cell-highlight="true">Gas</td></tr></table>',
    ],
  },
});
