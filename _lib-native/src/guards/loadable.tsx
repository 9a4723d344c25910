import { useLayoutEffect, useState, type ComponentType, type ReactNode } from "react";

import { LoadingPage } from "../components/LoadingPage";

/** A script that did not arrive, as it does when the connection is lost or a new version is out. */
export class ScriptFailure extends Error {
  constructor(
    cause: unknown,
    /** Lets the next one who draws the component load its script anew. */
    readonly forget: () => void,
  ) {
    super(cause instanceof Error ? cause.message : String(cause), { cause });
    this.name = "ScriptFailure";
  }
}

interface Script<Component> {
  default: Component;
}

/**
 * A component whose script loads when it is first drawn, or when `load` is called. It keeps by itself
 * whether the script is there: after a `Suspense` has shown what stands there `meanwhile`, React holds
 * back for 300 ms whatever comes next, the page's first request included.
 */
// Each component states its own props; they are handed over unseen.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export function loadable<Component extends ComponentType<any>>(
  script: () => Promise<Script<Component>>,
  meanwhile: () => ReactNode = () => <LoadingPage />,
): Component & { load: () => Promise<Script<Component>> } {
  let loading: Promise<Script<Component>> | undefined;
  let loaded: ComponentType | undefined;

  const load = () => {
    loading ??= script().then(
      (module) => {
        loaded = module.default as ComponentType;
        return module;
      },
      (cause: unknown) => {
        throw new ScriptFailure(cause, () => (loading = undefined));
      },
    );
    return loading;
  };

  function Loadable(props: object) {
    const [Loaded, setLoaded] = useState(() => {
      // On its way while the rest is still being drawn; the effect below hears of a failure.
      if (!loaded) load().catch(() => undefined);
      return loaded;
    });
    const [failure, setFailure] = useState<Error>();

    useLayoutEffect(() => {
      if (!Loaded) load().then((module) => setLoaded(() => module.default), setFailure);
    }, [Loaded]);

    if (failure) throw failure;
    return Loaded ? <Loaded {...props} /> : meanwhile();
  }

  return Object.assign(Loadable, { load }) as never;
}
