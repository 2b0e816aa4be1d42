/** The digits 0 to 9 of one face, drawn pixel by pixel; every digit is equally wide, so that columns line up. */
export interface Rosto {
  familia: string;
  arquivo: string;
  /** Font units a pixel; an em has `em` units. */
  pixel: number;
  em: number;
  avanco: number;
  /** Line metrics of the face it stands beside. */
  sobe: number;
  desce: number;
  /** What each stroke is wider than its pixel, by weight. */
  gordura: Partial<Record<400 | 700, number>>;
  digitos: string;
}

/** Each row holds one line of pixels of all ten digits. */
const TEXTO = `
.###. ..#.. .###. ##### ...#. ##### ..##. ##### .###. .###.
#...# .##.. #...# ....# ..##. #.... .#... ....# #...# #...#
#...# ..#.. ....# ...#. .#.#. ####. #.... ...#. #...# #...#
#...# ..#.. ...#. ..##. #..#. ....# ####. ..#.. .###. .####
#...# ..#.. ..#.. ....# ##### ....# #...# ..#.. #...# ....#
#...# ..#.. .#... #...# ...#. #...# #...# .#... #...# ...#.
.###. .###. ##### .###. ...#. .###. .###. .#... .###. .##..`;

const DISPLAY = `
.#####. ...##.. .#####. .#####. ....##. ####### ..####. ####### .#####. .#####.
####### ..###.. ####### ####### ...###. ####### .#####. ####### ####### #######
##...## .####.. ##...## ##...## ..####. ##..... ###.... .....## ##...## ##...##
##...## ...##.. .....## .....## .##.##. ######. ##..... ....### ##...## ##...##
##...## ...##.. ....### ..####. ##..##. ####### ######. ....##. .#####. #######
##...## ...##.. ..####. ..####. ####### .....## ####### ...###. .#####. .######
##...## ...##.. .####.. .....## ####### .....## ##...## ...##.. ##...## .....##
##...## ...##.. ###.... ##...## ....##. ##...## ##...## ..###.. ##...## ....###
####### .###### ####### ####### ....##. ####### ####### ..##... ####### .#####.
.#####. .###### ####### .#####. ....##. .#####. .#####. ..##... .#####. .####..`;

const MOSTRADOR = `
.###. ..#.. .###. .###. ...#. ##### ..##. ##### .###. .###.
#...# .##.. #...# #...# ..##. #.... .#... ....# #...# #...#
#...# #.#.. ....# ....# ..##. #.... #.... ....# #...# #...#
#..## ..#.. ....# ....# .#.#. ####. #.... ...#. #...# #...#
#.#.# ..#.. ...#. ..##. .#.#. ....# ####. ...#. .###. .####
##..# ..#.. ..#.. ....# #..#. ....# #...# ..#.. #...# ....#
#...# ..#.. .#... ....# ##### ....# #...# ..#.. #...# ....#
#...# ..#.. #.... #...# ...#. #...# #...# .#... #...# ...#.
.###. ##### ##### .###. ...#. .###. .###. .#... .###. .##..`;

export const ROSTOS: readonly Rosto[] = [
  // Beside Pixelify Sans, whose 2 looks like an 8 and whose 5 like an S.
  {
    familia: "RQ Numeros Texto",
    arquivo: "rq-numeros-texto",
    pixel: 100,
    em: 1100,
    avanco: 645,
    sobe: 1012,
    desce: 308,
    gordura: { 400: 18, 700: 54 },
    digitos: TEXTO,
  },
  // Beside Chakra Petch: prices and figures that are read from afar.
  {
    familia: "RQ Numeros Display",
    arquivo: "rq-numeros-display",
    pixel: 70,
    em: 1000,
    avanco: 590,
    sobe: 992,
    desce: 308,
    gordura: { 400: 0 },
    digitos: DISPLAY,
  },
  // Beside VT323: read-outs; the zero is slashed.
  {
    familia: "RQ Digitos",
    arquivo: "rq-digitos",
    pixel: 63,
    em: 1000,
    avanco: 400,
    sobe: 800,
    desce: 200,
    gordura: { 400: 12 },
    digitos: MOSTRADOR,
  },
];
