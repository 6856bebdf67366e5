import { getTemperaturesRange } from "@/core/colors";

/** The colours of the ring on which a white light's temperature is picked. */
export const segments = getTemperaturesRange().map(({ segmentColor }) => ({ segmentColor }));
