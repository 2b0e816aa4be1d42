/*
 * Composes the whole title picture. The painters run from the sky forwards, each over the last,
 * and then develop() gets the lights and the rule for where they reach. Room and sign lamps share
 * their coordinates with the painters, so a lamp and its light move together.
 */
import { rgb } from "../pixels/colour";
import type { Picture } from "../pixels/png";
import { LANTERN, paintBesideTheDoor } from "./beside-the-door";
import { paintDog } from "./dog";
import { Easel, type Light, type Surroundings } from "./easel";
import { paintFront } from "./front";
import { paintGround } from "./ground";
import { paintInside, paintLamps } from "./inside";
import { CORNER, DOOR, FRONT } from "./plan";
import { paintSign, SIGN_LAMPS } from "./sign";
import { paintSky } from "./sky";
import { paintTown } from "./town";
import { unproject } from "./view";
import { GATE, paintYardWall } from "./yard-wall";

const ROOM_LAMPS = [
  [-112, 258, 410],
  [150, 258, 410],
] as const;

/**
 * Has to sit on the globe that post() in yard-wall.ts paints: 7 above the gate's top and, for the
 * left one, at left - 8 + 6 = left - 2.
 */
const gateLamp = (px: number): Light => ({
  at: unproject(px, GATE.top - 7, FRONT - 26),
  colour: rgb(0xffc27a),
  reach: 46,
});

const LIGHTS: readonly Light[] = [
  { at: unproject(LANTERN[0], LANTERN[1], FRONT - 22), colour: rgb(0xffc27a), reach: 52 },
  gateLamp(GATE.left - 2),
  gateLamp(GATE.right + 2),
  ...ROOM_LAMPS.map((at): Light => ({ at, colour: rgb(0xffd7a2), reach: 235, cone: -0.05 })),
  // What the bright walls throw out through the door.
  { at: [48, 215, FRONT + 110], colour: rgb(0xffb46a), reach: 330, outwards: true },
  ...SIGN_LAMPS.map((x): Light => ({ at: [x, 336, FRONT - 42], colour: rgb(0xffb860), reach: 62, cone: 0.35 })),
];

const EVENING: Surroundings = {
  lights: LIGHTS,
  ambient: (x, _y, z) => (z > FRONT + 1 && x > CORNER ? [124, 92, 76] : [80, 72, 116]),
  // The light of the room leaves it through the door only.
  reaches(light, x, y, z) {
    const [lx, ly, lz] = light.at;
    if (lz > FRONT === z > FRONT) return !light.outwards;
    // Lamp and point lie on opposite sides of the front here, so z - lz is never 0. The ray is cut
    // at the front: from the lamp at -112,258,410 to the point -112,0,0, t is 0.41 and the height
    // 151, under the door's top of 275.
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
  paintSign(e);
  paintBesideTheDoor(e);
  paintDog(e);
  return e.develop(EVENING);
}
