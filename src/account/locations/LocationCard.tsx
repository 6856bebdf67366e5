/*
 * Shows a home as a card with its name, address and an icon that marks the primary one. It handles
 * no presses, so a caller that needs them wraps it.
 */
import { Card, CardVariants, Icon } from "@/components";
import { useTheme } from "@/content/theme";

const ICON_SIZE = 32;

interface LocationCardProps {
  name: string;
  address?: string;
  isPrimary: boolean;
}

export function LocationCard({ name, address, isPrimary }: LocationCardProps) {
  const { cm } = useTheme();
  return (
    <Card
      variant={CardVariants.REGULAR}
      icon={
        <Icon
          name={isPrimary ? "homePrioritized" : "homeRegular"}
          accent={cm.primary.surface}
          color={cm.onsurface}
          size={ICON_SIZE}
        />
      }
      primaryText={name}
      secondaryText={address}
    />
  );
}
