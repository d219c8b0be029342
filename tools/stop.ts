/** Ends a tool for a reason that its user can mend: without a stack. */
export function stop(reason: string): never {
  console.error(reason);
  process.exit(1);
}
