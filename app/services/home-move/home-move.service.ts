import { inject, Injectable } from '@angular/core';
import { ProductSwitchService } from '../product-switch/product-switch.service';

/** The move to another address, which runs on the supplier's site. */
@Injectable({ providedIn: 'root' })
export class HomeMoveService {
  private readonly productSwitchService = inject(ProductSwitchService);

  showSuccessModal(): Promise<void> {
    return this.productSwitchService.openSuccessModal();
  }
}
