// `tsx tests/phones/walk.ts android ring`: walks the journeys with "ring" in their names on an Android phone.
import { test } from "node:test";
import { Bundle } from "./bundle";
import { journeys } from "./journeys";
import { Phone } from "./phone";
import { User } from "./user";

const BUNDLES = "dist/phones";

// Where the phones say that they are.
process.env.TZ = "America/Toronto";

const [platform, wanted = ""] = process.argv.slice(2);
if (platform !== "android" && platform !== "ios") throw new Error("Say on which phone: android or ios");
const bundle = new Bundle(BUNDLES, platform);

for (const [name, walk] of Object.entries(journeys).filter(([one]) => one.includes(wanted)))
  test(`${platform}: ${name}`, async () => {
    const phone = new Phone(platform, bundle);
    phone.start();
    const user = new User(phone);
    try {
      await walk(user);
    } catch (error) {
      phone.note(error);
    }
    user.noteTrouble();
    phone.stop();
    if (phone.faults.size > 0) throw new Error([...phone.faults].join("\n\n"));
  });
