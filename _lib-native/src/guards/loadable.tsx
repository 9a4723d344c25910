import { lazy, useState, type ComponentType } from "react";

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
 * A component whose script loads when it is first drawn, or when `load` is called. React's own `lazy`
 * keeps a failure for as long as the page is open; this one begins anew once a boundary has caught it.
 */
// Each component states its own props; they are handed over unseen.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export function loadable<Component extends ComponentType<any>>(
  script: () => Promise<Script<Component>>,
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
        throw new ScriptFailure(cause, () => {
          loading = undefined;
          late = begin();
        });
      },
    );
    return loading;
  };

  const begin = () => lazy(load as () => Promise<Script<ComponentType>>);
  let late = begin();

  function Loadable(props: object) {
    // Drawn through `lazy`, a component whose script is there already would show a waiting page first.
    const [Loaded] = useState<ComponentType>(() => loaded ?? late);
    return <Loaded {...props} />;
  }

  return Object.assign(Loadable, { load }) as never;
}
