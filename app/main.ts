import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from './app.module';

platformBrowser()
  .bootstrapModule(AppModule)
  .catch((error: unknown) => console.error(error));

/** Makes the design system's elements known; the code of each arrives when it is first placed. */
async function registerDesignSystem(): Promise<void> {
  await import(/* @vite-ignore */ new URL('nuvra-ui/nuvra-ui.esm.js', document.baseURI).href);
}
void registerDesignSystem();
