interface Gates {
  showWithdraw?: boolean;
  showWebSeries?: boolean;
}

/** Whether this member sees the credit features. */
export const showWithdraw = (user?: Gates | null) => user?.showWithdraw === true;

/** Whether this member may see the short dramas. */
export const showWebSeries = (user?: Gates | null) => user?.showWebSeries === true;

/** The short dramas' tab stands among the credit features. */
export const hasDramaTab = (user?: Gates | null) => showWithdraw(user) && showWebSeries(user);
