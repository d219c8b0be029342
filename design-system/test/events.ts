/** The events of these names that reach `target` from now on, each as its name and detail. The list grows. */
export function eventsOf(target: EventTarget, ...names: string[]): [name: string, detail: unknown][] {
  const events: [string, unknown][] = [];
  for (const name of names)
    target.addEventListener(name, (event) => events.push([name, (event as CustomEvent<unknown>).detail]));
  return events;
}
