import { useEffect, useState } from "react";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { s3Client } from "@/core/sdk/s3Client";

const log = new VornixLogger({ name: "ActivityItem" });

/** Rows that only fly by have no time to ask for their pictures. */
const PATIENCE = 150;

/** The address at which a stored picture can be loaded, once it is there. */
export function useSignedPicture(path: string | undefined): string | undefined {
  const { activityStore } = useStores();
  const [picture, setPicture] = useState<{ path: string; address: string }>();

  useEffect(() => {
    if (!path) return;
    let isWanted = true;
    const load = async () => {
      const address = await s3Client.signUrl(path);
      if (!isWanted || !address) return;
      setPicture({ path, address });
      activityStore.noteSignedThumbnail();
    };
    const timer = setTimeout(
      () =>
        load().catch((error: unknown) => {
          log.error(`Error occurred getting activity thumbnail for ${path}`, error);
        }),
      PATIENCE,
    );
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [activityStore, path]);

  return picture?.path === path ? picture?.address : undefined;
}
