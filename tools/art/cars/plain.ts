/*
 * Builds a side view of a car from four measurements and the model's kind, instead of a hand-drawn
 * outline. The row found by id gives the lengths and heights, from which a few shared positions
 * are worked out; outline, shading, glass, gaps, lamps and bumpers all hang on those. Results are
 * in centimetres, with x counted from the rear end and y from the road, so the model's radius and
 * wheelbase are divided by SCALE on the way in.
 */
import type { CarDesign, Part, Shape } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { plastic } from "../bodywork/materials";
import type { Model } from "../bodywork/models";
import { bumper, gap, handle, lamp } from "../bodywork/parts";
import { SCALE } from "../bodywork/canvas";

/** Length, rear overhang, height and nose height in cm of the cars that wait for a design of their own. */
const SIZES: Record<string, [number, number, number, number]> = {
  fernao: [381, 72, 138, 80],
  fernao_sedan: [407, 93, 135, 80],
  imperial_cupe: [467, 112, 134, 84],
  imperial_rural: [464, 108, 139, 84],
  bravio: [462, 110, 136, 82],
  fusca: [403, 89, 150, 80],
  chevette: [414, 100, 132, 78],
  astra: [421, 86, 142, 82],
  fernao_picape: [415, 92, 145, 80],
  polux: [386, 68, 142, 80],
  altair: [415, 76, 143, 82],
  cometa_picape: [419, 104, 135, 78],
  fernao_perua: [407, 95, 142, 80],
  lida: [441, 104, 148, 82],
  atlas: [407, 77, 140, 78],
  lince: [390, 66, 147, 84],
  soberano: [474, 112, 142, 80],
  varsa: [464, 110, 147, 86],
  kensei: [454, 98, 144, 82],
  impar: [369, 60, 144, 82],
  pareo: [373, 62, 144, 82],
  caicara: [417, 102, 139, 78],
  temporal: [435, 96, 144, 80],
  marola_perua: [449, 104, 150, 82],
  marola: [439, 94, 143, 82],
  imperial_embaixador: [476, 118, 139, 84],
  soberano_perua: [477, 115, 149, 80],
  santa_luzia: [433, 94, 132, 76],
  brisa: [373, 58, 142, 80],
  brisa_picape: [418, 76, 146, 80],
  sabia: [363, 66, 138, 82],
  vertice: [449, 102, 143, 82],
  pipo: [368, 56, 150, 86],
  fernao3: [393, 70, 142, 80],
  carijo: [441, 106, 137, 80],
  cerrado: [481, 108, 170, 96],
  jaguatirica: [525, 120, 183, 108],
  jaguatirica_v6: [525, 120, 183, 108],
  boiadeira: [520, 96, 182, 108],
  tropeira: [484, 106, 182, 108],
  corisco: [560, 100, 128, 62],
  vendaval: [560, 100, 128, 74],
  flecha: [722, 92, 150, 40],
};

/** A sound body of the right kind and size, without a character of its own. */
export function plain(model: Model): CarDesign {
  // The id needs a row in the table: destructuring a missing one throws.
  const [length, axle, height, nose] = SIZES[model.id];
  // The wheelie sums run in the model's own units, so the overhang is scaled up here to match the
  // radius.
  const overhang = axle * SCALE + 2;
  // A wheelie angle set on the model is taken as it is, in degrees. Otherwise the angle comes from
  // radius and overhang, held between 12 and 34: radius 40 with overhang 200 gives about 10.8, so
  // 12 is used. Turning the corner about the rear axle by this angle and solving for height zero
  // yields the formula for low.
  const pitch =
    ((model.wheelie ?? Math.max(12, Math.min(34, (Math.atan2(0.95 * model.radius, overhang) * 180) / Math.PI))) *
      Math.PI) /
    180;
  // The rear corner hangs just low enough to be what touches the road in a wheelie.
  const low = (model.radius - (model.radius - (overhang - 12) * Math.sin(pitch)) / Math.cos(pitch)) / SCALE - 2;
  const front = axle + model.wheelbase / SCALE;
  const r = model.radius / SCALE;
  const sill = r * 0.76;
  // Bottom of the glass and top of the doors; a height of 150 puts it at 102.
  const belt = height * 0.68;
  const cowl = front - 44;
  const bed = model.kind === "pickup";
  const tail =
    model.kind === "saloon" || model.kind === "coupe" || model.kind === "rear-engined" || model.kind === "funny-car";
  // The wheelbase is compared in model units, not centimetres. Pick-ups inside that range get a
  // cab reaching further back, which leaves room for a second side window.
  const roofRear = bed
    ? axle + (front - axle) * (model.wheelbase > 360 && model.wheelbase < 400 ? 0.12 : 0.32)
    : tail
      ? axle + 30
      : model.kind === "estate"
        ? 22
        : 40;
  const base = bed ? roofRear - 6 : tail ? axle - 22 : 8;
  // Runs from the tail up to the roof, because the shell splices these points in between its rear
  // edge and the roof's peak.
  const back: Shape = bed
    ? [
        [8, belt - 4, 3],
        [base, belt - 4],
        [roofRear, height - 6, 10],
      ]
    : tail
      ? [
          [8, belt - 5, 6],
          [base, belt + 1, 10],
          [roofRear + 14, height - 4, 26],
        ]
      : [
          [9, belt, 6],
          [roofRear, height - 6, 16],
        ];
  // The screen leans back 1.25 for each unit it rises: height 150 and belt 102 put its top 60
  // behind the cowl.
  const windshield = cowl - (height - belt) * 1.25;
  const pillar = axle + (front - axle) * 0.34;
  const glassRear = bed ? roofRear + 8 : tail ? base + 22 : 24;
  // Too narrow a space gets no rear pane. With 250 between the axles, a pick-up's 0.12 cab leaves
  // 47 and gets one, while the 0.32 cab leaves -3; its door glass then starts at glassRear instead
  // of the pillar.
  const quarter: Part[] =
    pillar - glassRear > 24
      ? [
          window([
            [glassRear - 2, belt + 3, 3],
            [bed ? glassRear : roofRear + (tail ? 22 : 8), height - 10, 7],
            [pillar - 9, height - 9, 4],
            [pillar - 7, belt + 3, 3],
          ]),
        ]
      : [];
  // Shell points go round in order: up the tail, over the roof, down the nose and back along the
  // sill. The min and max against low keep the underside from rising above the rear corner, and
  // the tail edge above it.
  return {
    length,
    axle,
    shell: [
      [8, low],
      [7, Math.max(low + 8, sill + 22)],
      [7, belt - 20],
      ...back,
      [(roofRear + windshield) / 2, height, 60],
      [windshield, height - 3, 34],
      [cowl, belt + 3, 8],
      [front + 20, (belt + nose) / 2 + 4, 40],
      [length - 12, nose, 9],
      [length - 6, nose - 14, 4],
      [length - 8, sill + 8, 4],
      [front + 20, sill],
      [axle - 30, Math.min(sill, low)],
    ],
    side: [
      { at: sill + 3, under: -0.7, over: -0.35 },
      { at: sill + 12, under: -0.22, over: -0.16 },
      { at: belt - 18, under: 0.03, over: 0.1 },
      { at: belt, under: 0.3, over: 0.3 },
    ],
    parts: [
      ...quarter,
      window([
        [bed && !quarter.length ? glassRear : pillar + 1, belt + 3, 3],
        [bed && !quarter.length ? glassRear : pillar - 1, height - 9, 4],
        [windshield - 4, height - 10, 14],
        [cowl - 14, belt + 4, 4],
      ]),
      gap([
        [pillar - 3, belt + 1],
        [pillar - 3, sill + 2],
      ]),
      gap([
        [cowl - 6, belt + 1],
        [cowl - 6, sill + 2],
      ]),
      handle(pillar + 4, belt - 11),
      lamp(
        [
          [7, belt - 26],
          [7, belt - 10],
          [15, belt - 10],
          [15, belt - 26],
        ],
        "tail",
      ),
      lamp(
        [
          [length - 20, nose - 14, 1],
          [length - 20, nose - 2, 1],
          [length - 11, nose - 2, 2],
          [length - 7, nose - 14, 1],
        ],
        "head",
      ),
      bumper(
        [
          [0, sill + 18, 2],
          [0, sill + 32, 3],
          [24, sill + 32],
          [24, sill + 18],
        ],
        plastic,
      ),
      bumper(
        [
          [length - 34, sill + 16],
          [length - 34, sill + 30],
          [length - 2, sill + 30, 3],
          [length, sill + 18, 3],
        ],
        plastic,
      ),
    ],
  };
}
