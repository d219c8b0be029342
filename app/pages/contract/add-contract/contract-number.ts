/** The text key of what is wrong with a number; the empty text for one that either backend could have given out. */
export function validateContractNumber(number: string): string {
  if (number.startsWith('4')) return /^\d{9}$/.test(number) ? '' : 'CONTRACT.TEXT.CONTRACT_NUMBER_ERROR_NX_LENGTH';
  if (/^2[3478]/.test(number))
    return /^\d{12}$/.test(number) ? '' : 'CONTRACT.TEXT.CONTRACT_NUMBER_ERROR_LEGACY_LENGTH';
  return 'CONTRACT.TEXT.CONTRACT_NUMBER_ERROR';
}
