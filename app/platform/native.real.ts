/** A build for a real environment is for phones alone: so it holds none of the stand-ins that the sandbox steers. */
export const native = true;
