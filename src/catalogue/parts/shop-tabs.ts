/**
 * Lays out the parts shop as plain data: an ordered list of tabs, each naming the categories it
 * shows. The entries of `cats` are keys of the catalogue, and the spread rows inside them join
 * into one flat list whose order is the display order. They are typed as plain strings, so a
 * mistyped id compiles and only the catalogue test catches it. That test also demands that no
 * category stands twice across the tabs.
 */
export interface AbaLoja {
  /**
   * Separate from category ids, even where the words coincide: the "motor" tab doesn't list the
   * category "motor", while the "visual" tab does list "visual".
   */
  id: string;
  nome: string;
  /**
   * Written by hand, so it has to be kept in step with `cats`. The diesel text points to the
   * engine tab because pump, injectors and internals already stand there and can't be listed
   * twice.
   */
  desc: string;
  /** Categories that the tab shows, in this order. */
  cats: string[];
}

/** Tabs of the parts shop. The aero add-ons (`CATS_AERO`) are out of the game and stand in none. */
export const LOJA: AbaLoja[] = [
  {
    id: "motor",
    nome: "Motor",
    desc: "Bloco, comando, alimentação, coletor, bomba, bicos, ignição e corte 3-step, combustível e nitro, tampa e polias",
    cats: [
      ...["bloco", "cabecote", "internos", "comando", "alim", "coletor", "bomba", "reserv", "bicos", "ecu", "ign"],
      ...["ampIgn", "step3", "comb", "nitro", "aqNitro", "tampa", "polias", "correia"],
    ],
  },
  {
    id: "perf",
    nome: "Performance",
    desc: "Turbo e compressor, coletor de escape, saída, pressurização, transmissão, pneus, suspensão e freios",
    cats: [
      ...["turbo", "wg", "wgSaida", "ic", "press", "coletorEsc", "saida", "emb", "volante", "caixa", "cambio", "dif"],
      ...["tracao", "pneu", "estepe", "suspF", "suspR", "barra", "freio", "peso"],
    ],
  },
  {
    id: "seg",
    nome: "Chassi e segurança",
    desc: "Gaiola, paraquedas, kits de segurança, interior da cabine, frente de fibra, engate e carretinha",
    cats: [
      ...["gaiola", "para", "kitSeg", "volanteDir", "painelInt", "alivioCab", "carroceria", "fibra", "engate"],
      "carretinha",
    ],
  },
  {
    id: "visual",
    nome: "Visual",
    desc: "Rodas, kit de arrancada, aerofólio, faróis, vidros e pintura",
    cats: ["roda", "visual", "asa", "farol", "vidro", "tinta"],
  },
  {
    id: "painel",
    nome: "Relógios do painel",
    desc: "Pressão do turbo, do óleo e do combustível, a sonda lambda e o conta-giros avulso, ao lado do quadro",
    cats: ["relTurbo", "relOleo", "relComb", "relLambda", "relGiro"],
  },
  {
    id: "diesel",
    nome: "Diesel",
    desc: "Módulo diesel, avanço da bomba injetora e água e metanol (a bomba, os bicos e os internos do diesel ficam em Motor)",
    cats: ["modDiesel", "avanco", "aguaMet"],
  },
  {
    id: "arref",
    nome: "Arrefecimento e óleo",
    desc: "Radiador, ventoinha, líquido de arrefecimento, mangueiras, bomba d'água, óleo, bomba de óleo, cárter, radiador de óleo e respiro",
    cats: [
      ...["radiador", "ventoinha", "liquido", "mangueiras", "bombaAgua"],
      ...["oleo", "bombaOleo", "carter", "radOleo", "respiro"],
    ],
  },
  {
    id: "gic",
    nome: "Gicleurs",
    desc: "Gicleur principal e corretor de ar, avulsos",
    cats: ["gp", "ga"],
  },
];
