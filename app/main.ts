import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from './app.module';

void import(/* @vite-ignore */ new URL('nuvra-ui/nuvra-ui.esm.js', document.baseURI).href);
platformBrowser()
  .bootstrapModule(AppModule)
  .catch((error: unknown) => console.error(error));
