import { useEffect, useState } from "react";

import { useCeditLimitIncreaseReminder, withdrawalModifyReminder } from "../../credit/drawQueries";
import { ReminderImage } from "./ReminderImage";

/** Shows what the server has to say about a raised limit, and tells it so, once for each record. */
export function CreditLimitIncreaseReminder() {
  const record = useCeditLimitIncreaseReminder().data?.payload;
  /** Telling the server asks for the record anew; it stays the same object while nothing in it changes. */
  const [told, setTold] = useState<typeof record>();
  const [visible, setVisible] = useState(false);

  if (record?.reminder && record.reminderType && record !== told) {
    setTold(record);
    setVisible(true);
  }

  useEffect(() => {
    if (told) withdrawalModifyReminder(told.id).catch(() => undefined);
  }, [told]);

  return (
    <ReminderImage
      visible={visible}
      dismiss={() => setVisible(false)}
      reminderType={told?.reminderType ?? ""}
      beReminderType={told?.beUserReminderType ?? ""}
    />
  );
}
