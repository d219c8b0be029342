/*
 * Gathers the shell's shared components, directives and pipe in one list, and passes that list on
 * through an Angular module. A page that imports the module can use their selectors in its
 * template, such as `show-more` or `[refresher]`, without naming the classes. The module declares
 * nothing, provides no service and keeps no state.
 */
import { NgModule } from '@angular/core';
import { AutocompleteComponent } from './autocomplete/autocomplete.component';
import { BackButtonComponent } from './back-button/back-button.component';
import { BusyDirective } from './busy/busy.directive';
import { CardLightComponent } from './card-light/card-light.component';
import { CardSliderComponent } from './card-slider/card-slider.component';
import { CardWideComponent } from './card/card-wide.component';
import { CardComponent } from './card/card.component';
import { ConsumptionForecastComponent } from './consumption/consumption-forecast.component';
import { ContractCardComponent } from './contract-switch/contract-card.component';
import { ContractHeaderComponent } from './contract-switch/contract-header.component';
import { DealsSliderComponent } from './deals-slider/deals-slider.component';
import { DeliveryInformationComponent } from './delivery-information/delivery-information.component';
import { ErrorCardComponent } from './error-card/error-card.component';
import { EscapeHtmlPipe } from './escape-html/escape-html.pipe';
import { FormEntryComponent } from './form-entry/form-entry.component';
import { TickedDirective, TypedDirective } from './form/typed.directive';
import { InformationBannerComponent } from './information-banner/information-banner.component';
import { InformationBoxComponent } from './information-box/information-box.component';
import { ListItemComponent } from './list-item/list-item.component';
import { LoginOptionsComponent } from './login-options/login-options.component';
import { MfaComponent } from './mfa/mfa.component';
import { OkoComponent } from './oko/oko.component';
import { RefresherDirective } from './refresher/refresher.directive';
import { SheetComponent } from './sheet/sheet.component';
import { ShowMoreComponent } from './show-more/show-more.component';
import { UserInformationComponent } from './user-information/user-information.component';

/**
 * One list serves as both imports and exports, because a module can only export what it imports or
 * declares, and a member that was only imported would not reach the pages. Each entry has to be
 * standalone, since none is declared here. Angular reads the list at build time, so it must stay a
 * plain array of class references. The order has no effect. Take care when removing an entry: in a
 * page with `CUSTOM_ELEMENTS_SCHEMA` its tag still builds, but stays an empty element.
 */
const members = [
  AutocompleteComponent,
  BackButtonComponent,
  BusyDirective,
  CardComponent,
  CardLightComponent,
  CardSliderComponent,
  CardWideComponent,
  ConsumptionForecastComponent,
  ContractCardComponent,
  ContractHeaderComponent,
  DealsSliderComponent,
  DeliveryInformationComponent,
  ErrorCardComponent,
  EscapeHtmlPipe,
  FormEntryComponent,
  InformationBannerComponent,
  InformationBoxComponent,
  ListItemComponent,
  LoginOptionsComponent,
  MfaComponent,
  OkoComponent,
  RefresherDirective,
  SheetComponent,
  ShowMoreComponent,
  TickedDirective,
  TypedDirective,
  UserInformationComponent,
];

/**
 * For pages that place several of them; a page that places one imports that one. Whoever imports the module loads all
 * its members, so the tabs' own pages, which have to show at the first tap, name theirs one by one.
 */
@NgModule({ imports: members, exports: members })
export class SharedComponentsModule {}
