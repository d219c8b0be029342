/**
 * Holds the way amounts are written in several currencies: the symbol, the place of the number
 * beside it, and the signs that group thousands and start the decimals. With these, 1234.5 is
 * shown as 1.234,5 € for EUR and as $1,234.5 for USD.
 */
export interface CurrencyFormat {
  name: string;
  currencySymbol: string;
  /** `num` stands for the number. */
  currencyFormat: string;
  thousandSeparator: string;
  /**
   * Has to differ from thousandSeparator, or grouping and decimals could not be told apart.
   */
  currencyRadix: string;
}

export const currencies: CurrencyFormat[] = [
  { name: 'EUR', currencySymbol: '€', currencyFormat: 'num €', thousandSeparator: '.', currencyRadix: ',' },
  { name: 'USD', currencySymbol: '$', currencyFormat: '$num', thousandSeparator: ',', currencyRadix: '.' },
  { name: 'GBP', currencySymbol: '£', currencyFormat: '£num', thousandSeparator: ',', currencyRadix: '.' },
  { name: 'SEK', currencySymbol: 'kr', currencyFormat: 'num kr', thousandSeparator: '.', currencyRadix: ',' },
  { name: 'DKK', currencySymbol: 'kr.', currencyFormat: 'kr. num', thousandSeparator: '.', currencyRadix: ',' },
  { name: 'CZK', currencySymbol: 'Kč', currencyFormat: 'num Kč', thousandSeparator: '.', currencyRadix: ',' },
  { name: 'PLN', currencySymbol: 'zł', currencyFormat: 'num zł', thousandSeparator: '.', currencyRadix: ',' },
  { name: 'HUF', currencySymbol: 'Ft', currencyFormat: 'num Ft', thousandSeparator: '.', currencyRadix: ',' },
  { name: 'RON', currencySymbol: 'Lei', currencyFormat: 'num Lei', thousandSeparator: '.', currencyRadix: ',' },
];
