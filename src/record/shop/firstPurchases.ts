/** A new day of the first-charge offer. Not built yet. */
export function refreshFirstChargeGiftMax(): void {}

/** A new day of the first-discount offers. Not built yet. */
export function refreshFirstDiscountGiftMax(): void {}

/** A new day of the first-pay offer. Not built yet. */
export function refreshFirstPayGiftMax(): void {}

/** How many days of a first-discount offer are open; 0 until it is bought. Not built yet. */
export const getFirstDiscountGiftMax = (_offer: number): number => 0;

/** Whether one of the first-discount offers can still be bought. Not built yet. */
export const getFirstDisExtraGiftMax = (): boolean => true;

/** Whether the first-discount offer opens by itself. Not built yet. */
export const getFdgAutoOpen = (): boolean => true;

/** How many days of the first-pay offer are open; 0 until something is paid. Not built yet. */
export const getFirstPayGiftMax = (): number => 0;

/** Whether the first-pay offer opens by itself. Not built yet. */
export const getFpayAutoOpen = (): boolean => true;
