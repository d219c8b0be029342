import type { LoggingService } from './logging.service';

type PageContent = Pick<HTMLIonContentElement, 'getScrollElement' | 'scrollToPoint'>;

/** Scrolls a pane that was just opened to the middle of the screen. */
export async function triggerAutoScrollInAccordion(content: PageContent, id: string): Promise<void> {
  const top = document.getElementById(id)?.getBoundingClientRect().top;
  if (top !== undefined) await scrollToMiddle(content, top);
}

/** `top` counts from the top of the window. Without the scroll element the page goes to `top` itself. */
export async function scrollToMiddle(content: PageContent, top: number, log?: LoggingService): Promise<void> {
  const scrolled = await content.getScrollElement().then(
    ({ scrollTop }) => scrollTop - innerHeight / 2,
    (error: unknown) => {
      log?.warn('An error occured while getting html element', error);
      return 0;
    },
  );
  await content.scrollToPoint(undefined, top + scrolled, 250);
}
