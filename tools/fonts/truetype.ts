/** A rectangle of ink in font units. */
export type Tinta = readonly [x0: number, y0: number, x1: number, y1: number];

export interface Glifo {
  /** Unicode code point. */
  codigo: number;
  avanco: number;
  tintas: Tinta[];
}

export interface Fonte {
  familia: string;
  peso: 400 | 700;
  em: number;
  sobe: number;
  desce: number;
  /** Ascending by code point. */
  glifos: Glifo[];
}

/** Big-endian bytes, as every table of the format wants them. */
class Bytes {
  private readonly b: number[] = [];
  u8(...vs: number[]): this {
    for (const v of vs) this.b.push(v & 255);
    return this;
  }
  u16(...vs: number[]): this {
    for (const v of vs) this.u8(v >> 8, v);
    return this;
  }
  u32(...vs: number[]): this {
    for (const v of vs) this.u16(v >>> 16, v & 0xffff);
    return this;
  }
  texto(s: string): this {
    for (const c of s) this.u8(c.charCodeAt(0));
    return this;
  }
  junta(outro: Bytes | Uint8Array): this {
    for (const v of outro instanceof Bytes ? outro.b : outro) this.b.push(v);
    return this;
  }
  alinha(): this {
    while (this.b.length % 4) this.b.push(0);
    return this;
  }
  get length(): number {
    return this.b.length;
  }
  get array(): Uint8Array {
    return Uint8Array.from(this.b);
  }
}

const NO_CONTORNO = 1;

/** Clockwise rectangles; their touching edges leave no seam because one glyph is filled at once. */
function contornos({ tintas }: Glifo): Bytes {
  const xs = tintas.flatMap((t) => [t[0], t[0], t[2], t[2]]);
  const ys = tintas.flatMap((t) => [t[1], t[3], t[3], t[1]]);
  const g = new Bytes().u16(tintas.length, Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys));
  for (let i = 0; i < tintas.length; i++) g.u16(i * 4 + 3);
  g.u16(0).u8(...xs.map(() => NO_CONTORNO));
  for (const eixo of [xs, ys]) g.u16(...eixo.map((v, i) => v - (eixo[i - 1] ?? 0)));
  return g.alinha();
}

function nomes(f: Fonte): Bytes {
  const corte = f.peso === 700 ? "Bold" : "Regular";
  const ps = f.familia.replaceAll(" ", "") + "-" + corte;
  const textos: [number, string][] = [
    [1, f.familia],
    [2, corte],
    [3, ps],
    [4, f.familia + " " + corte],
    [5, "Version 1.0"],
    [6, ps],
  ];
  const registros = new Bytes();
  const letras = new Bytes();
  for (const [id, s] of textos) {
    registros.u16(3, 1, 0x409, id, s.length * 2, letras.length);
    for (const c of s) letras.u16(c.charCodeAt(0));
  }
  return new Bytes()
    .u16(0, textos.length, 6 + textos.length * 12)
    .junta(registros)
    .junta(letras);
}

const ULTIMO_DO_PLANO = 0xffff;

/** Characters to glyphs, twice: format 4 for old readers, format 12 for what lies beyond the first plane. */
function mapa(codigos: number[]): Bytes {
  const plano = codigos.filter((c) => c < ULTIMO_DO_PLANO);
  const n = plano.length + 1;
  const potencia = 2 ** Math.floor(Math.log2(n));
  const tamanho4 = 16 + 8 * n;
  const formato4 = new Bytes()
    .u16(4, tamanho4, 0, n * 2, potencia * 2, Math.log2(potencia), (n - potencia) * 2)
    .u16(...plano, ULTIMO_DO_PLANO, 0, ...plano, ULTIMO_DO_PLANO)
    .u16(...plano.map((c, i) => i + 1 - c), 1, ...Array<number>(n).fill(0));
  const formato12 = new Bytes().u16(12, 0).u32(16 + 12 * codigos.length, 0, codigos.length);
  for (const [i, c] of codigos.entries()) formato12.u32(c, c, i + 1);
  return new Bytes()
    .u16(0, 2)
    .u16(3, 1)
    .u32(20)
    .u16(3, 10)
    .u32(20 + tamanho4)
    .junta(formato4)
    .junta(formato12);
}

function soma(b: Uint8Array): number {
  let s = 0;
  for (let i = 0; i < b.length; i += 4)
    s = (s + (((b[i] << 24) | (b[i + 1] << 16) | (b[i + 2] << 8) | b[i + 3]) >>> 0)) >>> 0;
  return s;
}

/** A TrueType file. */
export function truetype(f: Fonte): Uint8Array {
  const desenhos = f.glifos.map(contornos);
  const glyf = new Bytes();
  // Glyph 0, shown for whatever is missing, stays empty.
  const loca = new Bytes().u32(0, 0);
  for (const d of desenhos) {
    glyf.junta(d);
    loca.u32(glyf.length);
  }
  const todas = f.glifos.flatMap((g) => g.tintas);
  const caixa = [
    Math.min(...todas.map((t) => t[0])),
    Math.min(...todas.map((t) => t[1])),
    Math.max(...todas.map((t) => t[2])),
    Math.max(...todas.map((t) => t[3])),
  ];
  const n = f.glifos.length + 1;
  const maisContornos = Math.max(...f.glifos.map((g) => g.tintas.length));
  const avancos = f.glifos.map((g) => g.avanco);
  const maior = Math.max(...avancos);
  const hmtx = new Bytes().u16(maior, 0);
  for (const g of f.glifos) hmtx.u16(g.avanco, Math.min(...g.tintas.map((t) => t[0])));
  const codigos = f.glifos.map((g) => g.codigo);
  const noPlano = (c: number): number => Math.min(c, ULTIMO_DO_PLANO);
  const negrito = f.peso === 700;

  const head = (ajuste: number): Bytes =>
    new Bytes()
      .u32(0x10000, 0x10000, ajuste, 0x5f0f3cf5)
      .u16(3, f.em)
      .u32(0, 0, 0, 0)
      .u16(...caixa, negrito ? 1 : 0, 8, 2, 1, 0);
  const tabelas: [string, Bytes][] = [
    [
      "OS/2",
      new Bytes()
        .u16(
          4,
          Math.round(avancos.reduce((a, b) => a + b) / avancos.length),
          f.peso,
          5,
          0,
          650,
          700,
          0,
          140,
          650,
          700,
          0,
          480,
          50,
          250,
          0,
        )
        .u8(0, 0, 0, 0, 0, 0, 0, 0, 0, 0)
        .u32(1, 0, 0, 0)
        .texto("RQBR")
        .u16(
          negrito ? 0x20 : 0x40,
          noPlano(codigos[0]),
          noPlano(codigos[codigos.length - 1]),
          f.sobe,
          -f.desce,
          0,
          f.sobe,
          f.desce,
        )
        .u32(1, 0)
        .u16(caixa[3], caixa[3], 0, 0x20, 1),
    ],
    ["cmap", mapa(codigos)],
    ["glyf", glyf],
    ["head", head(0)],
    [
      "hhea",
      new Bytes()
        .u32(0x10000)
        .u16(f.sobe, -f.desce, 0, maior, caixa[0], maior - caixa[2], caixa[2], 1, 0, 0, 0, 0, 0, 0, 0, n),
    ],
    ["hmtx", hmtx],
    ["loca", loca],
    ["maxp", new Bytes().u32(0x10000).u16(n, maisContornos * 4, maisContornos, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0)],
    ["name", nomes(f)],
    [
      "post",
      new Bytes()
        .u32(0x30000, 0)
        .u16(-100, 50)
        .u32(avancos.every((a) => a === maior) ? 1 : 0, 0, 0, 0, 0),
    ],
  ];

  const monta = (ts: [string, Bytes][]): Uint8Array => {
    const indice = new Bytes().u32(0x10000).u16(ts.length, 128, 3, ts.length * 16 - 128);
    const corpo = new Bytes();
    for (const [nome, t] of ts) {
      const tamanho = t.length;
      const dados = t.alinha().array;
      indice.texto(nome).u32(soma(dados), 12 + ts.length * 16 + corpo.length, tamanho);
      corpo.junta(dados);
    }
    return indice.junta(corpo).array;
  };
  const total = soma(monta(tabelas));
  return monta(tabelas.map(([nome, t]) => [nome, nome === "head" ? head((0xb1b0afba - total) >>> 0) : t]));
}
