/** Fetches code that only some need; once more, a moment later, if it got lost on its way. */
export const fetchLate = <Code>(load: () => Promise<Code>): Promise<Code> =>
  load().catch(async () => {
    await new Promise((later) => setTimeout(later, 1000));
    return load();
  });
