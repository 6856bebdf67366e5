import { observer } from "mobx-react-lite";
import { type PropsWithChildren, useContext, useEffect } from "react";
import { WaitingContext } from "@/core/navigation/lazyScreen";
import { getCompleteTheme, loadPageContent } from "../loadPageContent";

/** Around whatever the home opens: shows it once its texts and drawings are there. */
export const Page = observer(function Page({ children }: PropsWithChildren) {
  const isComplete = getCompleteTheme() !== undefined;
  const waiting = useContext(WaitingContext);
  useEffect(() => {
    if (!isComplete) void loadPageContent();
  }, [isComplete]);
  return isComplete ? children : waiting;
});
