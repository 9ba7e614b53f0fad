/**
 * Creates the ports of a layer: slots for the services of later layers, which `src/wiring.ts` fills. There are no
 * defaults, so a missing service is an error where it is first used and not a silent nothing.
 */
export function definePorts<Ports extends object>(layer: string): Ports {
  const unfilled = new Proxy(
    {},
    {
      get(_, name) {
        // Slots are named after classes; anything else is a tool that inspects the object.
        if (typeof name === 'string' && /^[A-Z]/.test(name)) throw new Error(`The port ${layer}.${name} is not wired`);
      },
    },
  );
  return Object.create(unfilled);
}

/** Fills every slot of a layer. Leaving one out does not compile. */
export function fillPorts<Ports extends object>(ports: Ports, services: NoInfer<Ports>): void {
  Object.assign(ports, services);
}
