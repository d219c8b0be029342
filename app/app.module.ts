/*
 * Puts the root of the app together: the root component, Ionic, the routes, the German texts and
 * the handler for uncaught errors. Ionic's route strategy takes the place of Angular's own, so a
 * page is reused only when both its route and its parameters stay the same.
 */
import { registerLocaleData } from '@angular/common';
import de from '@angular/common/locales/de';
import { ErrorHandler, LOCALE_ID, NgModule, provideBrowserGlobalErrorListeners } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { RouteReuseStrategy, RouterModule } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideTranslateLoader, provideTranslateParser, provideTranslateService } from '@ngx-translate/core';
import { AppComponent } from './app.component';
import { routes } from './app.routes';
import { LoggingErrorHandler } from './error-handler';
import { provideIonic } from './ionic';
import { PreloadLater } from './preload-later';
import { TextParser } from './services/general/text-parser';
import { OutsideLinksDirective } from './shell/outside-html/outside-links.directive';
import { TextFileLoader } from './text-file-loader';

// Angular brings built-in locale data for en-US alone, so its date and number pipes would throw
// under LOCALE_ID 'de-DE' without this. The data is registered as 'de', and a search for 'de-DE'
// falls back to that parent.
registerLocaleData(de);

/**
 * With resolveNavigationPromiseOnError a failed navigation resolves to false instead of rejecting,
 * so callers need no catch; the NavigationError event that AppComponent listens for is still sent.
 */
@NgModule({
  declarations: [AppComponent],
  imports: [
    BrowserModule,
    IonApp,
    IonRouterOutlet,
    OutsideLinksDirective,
    RouterModule.forRoot(routes, { preloadingStrategy: PreloadLater, resolveNavigationPromiseOnError: true }),
  ],
  providers: [
    provideIonic(),
    provideTranslateService({
      lang: 'de',
      fallbackLang: 'de',
      loader: provideTranslateLoader(TextFileLoader),
      parser: provideTranslateParser(TextParser),
    }),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideBrowserGlobalErrorListeners(),
    { provide: ErrorHandler, useClass: LoggingErrorHandler },
    { provide: LOCALE_ID, useValue: 'de-DE' },
  ],
  bootstrap: [AppComponent],
})
export class AppModule {}
