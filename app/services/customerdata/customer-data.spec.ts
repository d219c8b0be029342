import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { later } from '../../test/later';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { CommunicationNXService } from '../communication/communication.nx.service';
import { ContactService } from '../contact/contact.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { CommunicationService } from './communication.service';
import { CustomerService } from './customer.service';

const links = ['communicationdata', 'prefcommchannel', 'contacts'].map((rel) => ({
  rel,
  href: `https://backend/${rel}`,
}));
let phone: TestPhone;

function latest<T>(stream: Observable<T>): () => T {
  let value: T;
  stream.subscribe((next) => (value = next));
  return () => value;
}

beforeEach(() => {
  phone = startPhone();
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
});

test('contact data of the older backend have their default entries first, and every list', async () => {
  const [a, b, c] = [{ value: 'a' }, { value: 'b', defaultEntry: true }, { value: 'c', defaultEntry: false }];
  phone.answers = { communicationdata: { emails: [a, b, c], phones: null, mobilephones: [] } };
  const service = TestBed.inject(CommunicationService);
  const state = latest(service.comm);
  service.getCommunicationData(false, 'Legacy', links);
  await expect.poll(() => state().status).toBe('SUCCESS');
  expect(state().data).toEqual({ emails: [b, a, c], phones: [{ value: '', defaultEntry: true }], mobilephones: [] });
});

test('an account without a delivery channel has a success without data', () => {
  const service = TestBed.inject(CommunicationService);
  service.getCommunicationPrefs(false, 'Legacy', links);
  expect(latest(service.commPrefs)()).toEqual({ status: 'SUCCESS', type: 'Legacy', data: undefined });
});

test('a change that is answered after a switch shows nothing of its account', async () => {
  const answer = later<object>();
  phone.answers = { prefcommchannel: () => answer.promise, userdata: () => answer.promise };
  const [communication, customer] = [TestBed.inject(CommunicationService), TestBed.inject(CustomerService)];
  const changes = [
    communication.updateCommunicationPrefs({ communicationChannel: 'EMAIL' }, links, 'NX'),
    customer.updateLegacyEmail('a@b.de'),
  ];
  TestBed.inject(ResetService).contractSwitch();
  answer.give({ email: 'a@b.de' });
  await Promise.all(changes);
  expect([latest(communication.commPrefs)().status, latest(customer.user)().status]).toEqual(['INIT', 'INIT']);
  expect(phone.requests.map(({ method }) => method)).toEqual(['PUT', 'PUT']);
});

test('the name stays when a changed login address is answered with nothing', async () => {
  phone.answers = { userdata: { firstName: 'Jürgen', email: 'old@example.org' } };
  const service = TestBed.inject(CustomerService);
  const state = latest(service.user);
  service.getUser(false, 'Legacy', links);
  await expect.poll(() => state().status).toBe('SUCCESS');
  phone.answers = { userdata: { success: true } };
  await service.updateLegacyEmail('new@example.org');
  expect(state().data).toMatchObject({ firstName: 'Jürgen', email: 'new@example.org' });
});

test('an address that was to replace another one, and is there anyway, does not show that the change arrived', async () => {
  const [old, further] = [{ value: 'old', defaultEntry: true }, { value: 'further' }];
  const sent = { emails: [{ ...old, value: 'further' }, further] };
  const service = TestBed.inject(CommunicationService);
  phone.answers = { communicationdata: { emails: [old, further] } };
  expect(await service.findSaved(sent, links)).toBeUndefined();
  phone.answers = { communicationdata: sent };
  expect(await service.findSaved(sent, links)).toEqual(sent);
});

test('contact data that have nowhere to go are not saved', async () => {
  await expect(TestBed.inject(CommunicationNXService).updateNXCommunicationDataData({}, [])).rejects.toThrow('no link');
});

test.each(['contractSwitch', 'logout'] as const)('the contacts are forgotten with their account: %s', async (event) => {
  phone.answers = { contacts: { emails: [] } };
  const service = TestBed.inject(ContactService);
  const state = latest(service.contactsObs);
  service.getContacts(false, links);
  await expect.poll(() => state().status).toBe('SUCCESS');
  TestBed.inject(ResetService)[event]();
  expect(state()).toEqual({ status: 'INIT', type: 'UNIFIED', data: undefined });
});
