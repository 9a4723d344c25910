import {
  createContext,
  startTransition,
  use,
  useEffect,
  useMemo,
  useState,
  type ReactNode,
} from "react";

/** So long the film alone is drawn; on a slow line it takes longer to come than anybody wants to wait. */
const PATIENCE = 200;

const Opening = createContext({ isOver: true, end: () => undefined as void });

/** A film's first picture comes before everything that lies over it. */
export function FilmFirst({ children }: { children: ReactNode }) {
  const [isOver, setOver] = useState(false);
  const opening = useMemo(
    () => ({ isOver, end: () => startTransition(() => setOver(true)) }),
    [isOver],
  );

  useEffect(() => {
    const timer = setTimeout(opening.end, PATIENCE);
    return () => clearTimeout(timer);
  }, [opening]);

  return <Opening value={opening}>{children}</Opening>;
}

export const AfterFilm = ({ children }: { children: ReactNode }) =>
  use(Opening).isOver ? children : null;

/** Tells that the film can be seen, or never will be. */
export const useFilmSeen = () => use(Opening).end;
