/*
 * Starts the survey kit once per run, describes the customer and the screen to it, and lets it
 * decide whether to ask something. Two conditions guard the calls: the feature `showSurvey`, and
 * an initialized kit together with stored consent. Properties are sent when the app becomes active
 * and before each evaluation, and are reset when the account is switched. Calls to the kit are not
 * awaited; their failures end in the log.
 */
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { AppEvents } from '../../platform/app-events';
import { Device } from '../../platform/device';
import { Survey, type SurveyProperties } from '../../platform/survey';
import { versionName } from '../../version';
import { SurveyOptionsProvider } from '../config-providers/survey-options.provider';
import { type NxContract, withId } from '../contract/contract';
import { ContractAccountService } from '../contract/contract-account.service';
import { ContractService } from '../contract/contract.service';
import { FeatureProvider } from '../feature/feature.provider';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { withoutParameters } from '../general/url-parts';
import { TrackingStorageService } from '../storage/tracking-storage.service';

const source = '[src:app:services:survey:survey.service]:';

interface Occasion {
  /** The path of the screen. */
  currentView: string;
}

/** Offers surveys at chosen moments to customers who agree to be reported on. */
@Injectable({ providedIn: 'root' })
export class SurveyService {
  private readonly survey = inject(Survey);
  private readonly qualtricsProvider = inject(SurveyOptionsProvider);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly remoteConfig = inject(RemoteConfigService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly trackingStorage = inject(TrackingStorageService);
  private readonly device = inject(Device);
  private readonly log = inject(LoggingService);
  /**
   * Undefined until `initialize` has read it, which counts as off. `setProperties` reads it again,
   * so it can change during the run, unlike `qualtricsInitialized`, which turns true at most once.
   */
  private surveyFeatureActivated?: boolean;
  /** Without the feature at the start the kit stays silent for the whole run. */
  private qualtricsInitialized = false;
  /**
   * The last list that loaded with at least one contract; `describeCustomer` looks up a missing
   * migration wave in it.
   */
  private nxContracts: NxContract[] = [];

  constructor() {
    const router = inject(Router);
    inject(ResetService).switches.subscribe(() => this.resetProperties());
    void this.initialize();
    inject(ContractService).nx.subscribe(({ status, data }) => {
      // Loading, failing or empty states leave the previous list in place.
      if (status === 'SUCCESS' && data.items.length > 0) this.nxContracts = data.items;
    });
    inject(AppEvents).activeChanged.subscribe((active) => {
      // Without the parameters, so that the kit gets the path and not the values in the address.
      if (active) void this.setProperties({ currentView: withoutParameters(router.url) });
    });
  }

  /** Lets the kit decide whether it asks the customer something now. */
  async showSurvey(occasion: Occasion): Promise<void> {
    if (!this.surveyFeatureActivated) return;
    // Awaited, so that the kit is handed the properties before it evaluates them.
    await this.setProperties(occasion);
    if (await this.mayAsk())
      this.tell(this.survey.evaluateProject(), 'Fehler beim Aufrufen der Qualtrics evaluateProject Funktion!');
  }

  async setProperties(occasion: Occasion): Promise<void> {
    // Put together before the first wait, so they describe the account selected at the time of the
    // call.
    const properties = { ...occasion, ...this.describeCustomer(), appVersion: versionName };
    this.surveyFeatureActivated = this.featureProvider.getFeature('showSurvey');
    if (this.surveyFeatureActivated && (await this.mayAsk()))
      this.tell(this.survey.setProperties(properties), 'Fehler beim Setzen der Custom Properties!');
  }

  /**
   * Needs no consent: it takes data away from the kit and adds none.
   */
  resetProperties(): void {
    if (this.surveyFeatureActivated && this.qualtricsInitialized)
      this.tell(this.survey.resetProperties(), 'Fehler beim Zurücksetzen der Custom Properties!');
  }

  /**
   * The order matters: the device must be ready, a pending fetch of the remote config over and the
   * features fetched before the flag is read. If it is off, the kit is not initialized and
   * `mayAsk` answers false from then on.
   */
  private async initialize(): Promise<void> {
    await this.device.ready;
    // however long it takes: what is read now holds for the whole run
    await firstValueFrom(this.remoteConfig.isFetchPendingSubject.pipe(filter(({ isPending }) => !isPending)));
    await this.featureProvider.fetchRemoteFeatures();
    this.surveyFeatureActivated = this.featureProvider.getFeature('showSurvey');
    if (!this.surveyFeatureActivated) return;
    const { qualtricsOptions } = await this.qualtricsProvider.getQualtricsOptionsFromRemoteConfig();
    this.tell(this.survey.initializeProject(qualtricsOptions), 'Fehler beim Initialisieren des Qualtrics Plugins!');
    // Set as soon as the call is made, without waiting for the kit's answer.
    this.qualtricsInitialized = true;
  }

  private async mayAsk(): Promise<boolean> {
    // Consent is read from the store on each call, so a withdrawal counts from the next one.
    // Undefined, for a customer who was not asked yet, is a no.
    return this.qualtricsInitialized && (await this.trackingStorage.getTrackingValue()) === true;
  }

  /**
   * Without a selected contract it adds nothing, and the screen and app version are sent alone. If
   * account 4711 has no wave of its own, the one of the contract with id 4711 in `nxContracts` is
   * taken, or undefined if there is none.
   */
  private describeCustomer(): SurveyProperties {
    const { id, contract: account, type } = this.contractAccountService.getSelectedContract();
    if (!account) return {};
    const { customerSegment, migrationWave, serviceLevel } = account;
    return {
      customerType: type,
      segment: customerSegment,
      migrationWave: migrationWave ?? this.nxContracts.find(withId(id))?.migrationWave,
      serviceLevel,
    };
  }

  /** The kit takes its time; nobody waits for its answer. */
  private tell(call: Promise<unknown>, failure: string): void {
    call.catch((error) => this.log.error(source, failure, error));
  }
}
