/*
 * Shows the charts and the timeline of camera clips with fixed sample data.
 */
import { useState } from "react";
import { Chart, TimeLine } from "@/components";
import { Case, Cases } from "./frame";

/**
 * Each number becomes a point: 12 turns into { y: 12 }.
 */
const data = [12, 40, 25, 100, 60].map((y) => ({ y }));
const days = ["Mon", "Tue", "Wed", "Thu", "Fri"];
const levels = [0, 25, 50, 75, 100];

function Charts() {
  return (
    <Cases>
      <Case name="area">
        <Chart.Area data={data} target={70} xAxis={days} yAxis={levels} />
      </Case>
      <Case name="bars">
        <Chart.Bar data={data} xAxis={["Mon", "Fri"]} yAxis={levels} />
      </Case>
    </Cases>
  );
}

/**
 * Short rows become clips. A "motion" row gets the types ["motion"], the "animal" row two:
 * ["animal", "sound"].
 */
const clips = (
  [
    ["10:00", 60, "motion"],
    ["10:04", 300, "person"],
    ["10:20", 900, "vehicle"],
    ["11:40", 120, "animal"],
  ] as const
).map(([time, duration, kind]) => ({
  created: `2026-03-04T${time}:00`,
  duration,
  type: kind === "animal" ? [kind, "sound" as const] : [kind],
  currentSecond: 0,
}));

function ClipTimeline() {
  // An index into clips: 1 starts at the clip of 10:04, and onScrollEnds stores the next.
  const [playing, setPlaying] = useState(1);
  return <TimeLine clips={clips} initialClip={clips[playing]} onScrollEnds={setPlaying} />;
}

export const charts = { charts: Charts, "clip timeline screen": ClipTimeline };
