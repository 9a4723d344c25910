/** The number of the card that the money goes to; a link may bring it as text, or something else. */
export function bankCardIdOf(params?: { bankCardId?: unknown }): number | undefined {
  const id = parseInt(String(params?.bankCardId), 10);
  return Number.isNaN(id) ? undefined : id;
}

/** A draw to another card is a page of its own. */
export const oneForEachCard = ({ params }: { params?: Record<string, unknown> }) =>
  String(bankCardIdOf(params));
