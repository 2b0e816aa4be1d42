import { canvasDe, tabelaDeArte, type Tela, el } from "../../platform";

/** The pedals' pictures, each drawn once. */
export const ARTE_PEDAL = tabelaDeArte<Tela>("pedais");

export const COR_PD = {
  cont: "#07070a",
  esc: "#1a1b20",
  bor: "#26282e",
  bor2: "#363940",
  luz: "#4d515b",
  met: "#5d626d",
  met2: "#8a909b",
  branco: "#eef1f5",
};

/** Fills a rectangle; one pixel by default. */
type Ponto = (x: number, y: number, cor: string, w?: number, h?: number) => void;

const { cont, esc, bor, bor2, luz, met, met2, branco } = COR_PD;

/** The picture of a key, drawn on its first use. */
export function _gradePedal(chave: string, w: number, h: number, pinta: (p: Ponto) => void): Tela {
  const pronta = ARTE_PEDAL.get(chave);
  if (pronta) return pronta;
  const [tela, g] = canvasDe(w, h);
  pinta((x, y, cor, w = 1, h = 1) => {
    g.fillStyle = cor;
    g.fillRect(x, y, w, h);
  });
  ARTE_PEDAL.set(chave, tela);
  return tela;
}

/** A pedal's stem, `largo` wide, from the row `topo` down to its foot plate. */
export function _hastePedal(p: Ponto, w: number, h: number, topo: number, largo: number): void {
  const x = Math.round((w - largo) / 2);
  const alto = h - topo;
  p(x - 1, topo, cont, largo + 2, alto);
  p(x, topo, met, largo, alto);
  p(x, topo, met2, 1, alto);
  p(x + largo - 1, topo, esc, 1, alto);
  p(x - 3, h - 2, cont, largo + 6, 2);
  p(x - 2, h - 2, bor2, largo + 4);
}

/** The metal shoe of a pedal, its corners cut. */
export function _sapata(p: Ponto, x: number, y: number, w: number, h: number): void {
  p(x + 1, y, cont, w - 2, h);
  p(x, y + 1, cont, w, h - 2);
  p(x + 1, y + 1, met, w - 2, h - 2);
  p(x + 1, y + 1, met2, w - 2);
  p(x + 1, y + 1, met2, 1, h - 2);
}

export const artAcelerador = (): Tela =>
  _gradePedal("acel", 16, 44, (p) => {
    _hastePedal(p, 16, 44, 34, 4);
    _sapata(p, 1, 0, 14, 36);
    p(3, 3, esc, 10, 30);
    for (let x = 3; x <= 11; x += 2) {
      p(x, 3, bor2, 1, 30);
      p(x, 3, luz, 1, 2);
    }
  });

const multiplo = (v: number, de: number): boolean => v % de === 0;
/** Remainder of 0..3, also for negative numbers. */
const resto4 = (v: number): number => v & 3;

export const artFreio = (): Tela =>
  _gradePedal("freio", 22, 30, (p) => {
    _hastePedal(p, 22, 30, 20, 4);
    _sapata(p, 0, 0, 22, 21);
    p(2, 2, bor, 18, 17);
    for (let y = 2; y < 19; y++) {
      for (let x = 2; x < 20; x++) {
        if (multiplo(x + y, 4) || multiplo(x - y, 4)) p(x, y, cont);
        else if (resto4(x + y) === 1 && resto4(x - y) === 3) p(x, y, luz);
      }
    }
  });

export const artEmbreagem = (): Tela =>
  _gradePedal("emb", 18, 32, (p) => {
    _hastePedal(p, 18, 32, 16, 4);
    _sapata(p, 1, 0, 16, 17);
    p(3, 2, bor, 12, 13);
    for (let y = 3; y < 15; y += 2) {
      p(3, y, cont, 12);
      p(4, y - 1, luz, 2);
    }
  });

/** Rows of the button's dome: half width and colour. */
const DOMO: readonly [meia: number, cor: string][] = [
  [4, "#ff6a5c"],
  [5, "#ff6a5c"],
  [6, "#ff6a5c"],
  [6, "#d8261c"],
  [6, "#d8261c"],
  [6, "#d8261c"],
  [6, "#d8261c"],
  [6, "#8e1610"],
  [5, "#8e1610"],
  [4, "#8e1610"],
];

export const artTrava = (): Tela =>
  _gradePedal("trava", 18, 26, (p) => {
    _hastePedal(p, 18, 26, 18, 6);
    _sapata(p, 1, 9, 16, 10);
    p(5, 0, cont, 8);
    for (const [i, [meia, cor]] of DOMO.entries()) {
      p(8 - meia, i + 1, cont, 2 * meia + 2);
      p(9 - meia, i + 1, cor, 2 * meia);
    }
    p(6, 2, "#ffd0c8", 4);
    p(5, 3, "#ffb0a6", 2);
  });

export const artManopla = (): Tela =>
  _gradePedal("manopla", 14, 14, (p) => {
    for (let y = 0; y < 14; y++) {
      for (let x = 0; x < 14; x++) {
        const [dx, dy] = [x - 6.5, y - 6.5];
        const raio = Math.hypot(dx, dy);
        if (raio > 6.9) continue;
        const sombra = dx + dy;
        p(x, y, raio > 5.8 ? cont : sombra < -3 ? "#4a4d56" : sombra < 3 ? "#24262c" : "#141519");
      }
    }
    p(4, 3, "#6d717c", 2);
    p(3, 4, "#6d717c");
  });

export const artCoifa = (): Tela =>
  _gradePedal("coifa2", 16, 12, (p) => {
    for (let i = 0; i < 9; i++) {
      const w = Math.round(5 + 1.05 * i);
      const x = Math.round((16 - w) / 2);
      p(x, i, i % 2 ? "#3d372d" : "#2a2620", w);
      p(x, i, "#5a5144");
    }
    p(1, 9, cont, 14, 3);
    p(2, 10, bor2, 12);
  });

export function artSeta(paraCima: boolean): Tela {
  return _gradePedal(paraCima ? "setaC" : "setaB", 13, 9, (p) => {
    const bracos = (paraDentro: number, cor: string, sobe: number): void => {
      for (let i = 0; i < 6; i++) {
        const y = (paraCima ? i : 5 - i) + 1 - sobe;
        p(5 - i + paraDentro, y, cor, 2, 2);
        p(6 + i - paraDentro, y, cor, 2, 2);
      }
    };
    bracos(0, cont, 0);
    bracos(1, cont, 0);
    bracos(1, branco, 1);
  });
}

const ENDERECOS = new WeakMap<Tela, string>();

/** Packing a picture takes longer than painting it. */
function enderecoDe(arte: Tela): string {
  const pronto = ENDERECOS.get(arte) ?? arte.toDataURL();
  ENDERECOS.set(arte, pronto);
  return pronto;
}

/** A visible copy of a picture. An image, as each canvas of the page would be a layer of its own for the graphics card. */
export const _telaArte = (arte: Tela, classe: string): HTMLImageElement =>
  el("img", { class: classe, src: enderecoDe(arte), alt: "", draggable: "false", decoding: "sync" });

/** Paints the controls one by one: all of them together are one long stop. */
export function* adiantaPedais(): Generator<void> {
  const setas = [true, false].map((paraCima) => () => artSeta(paraCima));
  for (const arte of [artAcelerador, artFreio, artEmbreagem, artTrava, artManopla, artCoifa, ...setas]) {
    enderecoDe(arte());
    yield;
  }
}
