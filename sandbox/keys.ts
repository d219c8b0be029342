/** What the app has to show at the sandbox's doors: made up, in the form of real ones. */
export const keys = {
  sCiamClientId: 'sandboxCiamClient'.repeat(5),
  sSfClientId: 'sandbox.Sf_Client'.repeat(5),
  sNXEndpointClientId: '5a4db0c51e475a4db0c51e475a4db0c5',
  sNXEndpointClientSecret: 'sandboxSecretSandboxSecretSand01',
  sAddressApiStaticToken: 'sandboxAddressTokenSandbox01',
  sSystemStatusApiStaticToken: 'sandboxStatusTokenSandbox001',
};
