/** The backgrounds that schemes are made for. */
type Background = 'white' | 'lightgrey' | 'ultralightgrey' | 'turquoise' | 'red' | 'bordeaux' | 'limeyellow';

/** Role → colour token, plain value, or nothing. */
export type SchemeRecord = Readonly<Record<string, string | number | boolean | undefined>>;

/** The colours of one kind of element: its schemes by name, and which of them suits which background. */
export interface Family {
  readonly schemes: Readonly<Record<string, SchemeRecord>>;
  readonly on: Readonly<Partial<Record<Background, string>>> & { readonly default: string };
}

type Records<F extends Family> = F['schemes'][keyof F['schemes']];
type Role<R> = R extends unknown ? keyof R : never;
type Value<R, K extends PropertyKey> = R extends Readonly<Record<K, infer V>> ? V : undefined;

/** Any scheme of a family, with the roles that only some of them have. */
export type SchemeOf<F extends Family> = { readonly [K in Role<Records<F>>]: Value<Records<F>, K> };

/** A flag that a scheme leaves out is off. */
type Flag<F extends Family, K extends Role<Records<F>>> = true extends Value<Records<F>, K> ? K : never;
type Color<F extends Family> = { [K in Role<Records<F>>]: Exclude<K, Flag<F, K>> }[Role<Records<F>>] & string;

/** The roles that other schemes of the family name and this one doesn't: "scheme: role". */
export type Gaps<F extends Family> = {
  [Name in keyof F['schemes'] & string]: `${Name}: ${Exclude<Color<F>, keyof F['schemes'][Name]>}`;
}[keyof F['schemes'] & string];
