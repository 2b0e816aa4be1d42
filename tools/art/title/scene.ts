import type { Picture } from "../pixels/png";
import { Easel, type Light, rgb, type Surroundings } from "./easel";
import { paintFront, SIGN_LAMPS } from "./front";
import { paintInside, paintLamps } from "./inside";
import { DOOR, FRONT } from "./plan";
import { paintSky } from "./sky";
import { paintGround, paintTown, paintYardWall } from "./town";

const ROOM_LAMPS = [
  [-112, 258, 410],
  [150, 258, 410],
] as const;

const LIGHTS: readonly Light[] = [
  ...ROOM_LAMPS.map((at): Light => ({ at, colour: rgb(0xffd7a2), reach: 235, cone: -0.05 })),
  ...SIGN_LAMPS.map((x): Light => ({ at: [x, 336, FRONT - 42], colour: rgb(0xffb860), reach: 62, cone: 0.35 })),
];

const EVENING: Surroundings = {
  lights: LIGHTS,
  ambient: (_x, _y, z) => (z > FRONT + 1 ? [124, 92, 76] : [80, 72, 116]),
  // The light of the room leaves it through the door only.
  reaches(light, x, y, z) {
    const [lx, ly, lz] = light.at;
    if (lz > FRONT === z > FRONT) return true;
    const t = (FRONT - lz) / (z - lz);
    const [cx, cy] = [lx + (x - lx) * t, ly + (y - ly) * t];
    return cx > DOOR.left && cx < DOOR.right && cy < DOOR.top;
  },
};

export function paintScene(): Picture {
  const e = new Easel();
  paintSky(e);
  paintTown(e);
  paintGround(e);
  paintYardWall(e);
  paintInside(e);
  paintLamps(e, ROOM_LAMPS);
  paintFront(e);
  return e.develop(EVENING);
}
