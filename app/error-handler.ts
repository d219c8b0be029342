import { type ErrorHandler, inject, Injectable } from '@angular/core';
import { LoggingService } from './services/general/logging.service';

/** Takes every fault that nobody caught to the error log. */
@Injectable()
export class LoggingErrorHandler implements ErrorHandler {
  private readonly log = inject(LoggingService);

  handleError(error: unknown): void {
    this.log.error('Uncaught fault', error);
  }
}
