import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-mt-captcha',
  props: { siteKey: 'MTPublic-sandbox', validationUrl: '/sandbox/forms/captcha', resourcePage: 'contact' },
});
