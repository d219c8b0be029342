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
