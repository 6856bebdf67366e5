import { type PropsWithChildren, Suspense, use } from "react";

import { LateIndicator } from "@/components/loading/LateIndicator";
import { loadPageContent } from "../loadPageContent";

function Complete({ children }: PropsWithChildren) {
  use(loadPageContent());
  return children;
}

/** Around whatever the home opens: shows it once its code, its texts and its drawings are there. */
export function Page({ children }: PropsWithChildren) {
  return (
    <Suspense fallback={<LateIndicator />}>
      <Complete>{children}</Complete>
    </Suspense>
  );
}
