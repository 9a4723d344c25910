type Store = Pick<Storage, "getItem" | "setItem" | "removeItem">;

function inMemory(): Store {
  const kept = new Map<string, string>();
  return {
    getItem: (key) => kept.get(key) ?? null,
    setItem: (key, value) => void kept.set(key, value),
    removeItem: (key) => void kept.delete(key),
  };
}

/** What a browser keeps for the site. Where it may keep nothing, the page remembers until it is closed. */
export function openSiteStorage(name: "localStorage" | "sessionStorage"): Store {
  try {
    return window[name] ?? inMemory();
  } catch {
    // A browser that forbids it throws as soon as somebody looks.
    return inMemory();
  }
}
