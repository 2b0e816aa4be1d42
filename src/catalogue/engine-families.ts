// biome-ignore-all format: each family is a few rows of facts and one of text.

/** One engine design. Read-only once the catalogue is installed. */
export interface Familia {
  /**
   * First word of the engine's label in rotuloMotorDe, followed by the litres: "Modular" and block
   * md2.4 become "Modular 2.5 5 cil.". Two families have another word there, because their name
   * already ends in what the label adds after the litres. For fam1, "Família II carb." would give
   * "carb." twice, so the label starts with "Família II". When a name changes, check
   * NOME_NO_ROTULO and DEPOIS_DA_LITRAGEM along with it.
   */
  nome: string;
  /** Full title; may name cars by marker. */
  titulo: string;
  /**
   * Text for the player, which may name cars by marker like the title; installing the catalogue
   * puts the names in. A marker with an unknown id stays visible, and the catalogue test rejects
   * any brace left over. Figures in the text are typed by hand and repeat the fields below: the
   * C16's 118 kg is its massa, the EA211's 260 Nm its forca, the K20's 5.800 rpm its vtec.rpm.
   * Change both together. Comparisons age too: the 4BT is called stronger than the boiadeira's six
   * because 1050 is above 980.
   */
  desc: string;
  /** Reference price, reais. */
  preco: number;
  /**
   * Cylinders of the whole family; its blocks can't differ in this. A car model carries its own
   * cil, and the catalogue test requires it to equal that of its factory engine, so a model that
   * changes engine family may need its number changed as well. The " 3 cil.", " 5 cil." and " 6
   * cil." in some labels are fixed text in complete-engines.ts and don't follow this field.
   */
  cil: number;
  /**
   * In rotuloMotorDe a diesel with "v" gets " V6" at the end of its label, so ea897 reads "EA897
   * 3.0 diesel V6". That ending is fixed text and isn't built from cil. The petrol v8 needs none,
   * as its name already says it. In this table the layout also goes with the exhaust: the families
   * that aren't "linha" have ladoQuente "ambos", one manifold for each bank, and the inline ones
   * have a single side.
   */
  layout: "linha" | "boxer" | "v";
  /** Firing order counted from 1; absent: the voice's own. */
  ordem?: number[];
  /** Valves per cylinder. */
  valv: number;
  /**
   * SOHC is one camshaft in the head, DOHC two, and OHV a camshaft in the block that works the
   * valves through pushrods. The rows keep it in step with valv: OHV goes with 2 valves per
   * cylinder, DOHC with 4, and SOHC with 2 except for d407, which has 3. What turns the camshaft
   * is not recorded here: belt, chain or gear comes from ACIONAMENTO_COMANDO, where each family
   * must be listed exactly once or the catalogue test fails.
   */
  comando: "SOHC" | "DOHC" | "OHV";
  /**
   * Only the boxer has "ar", and it also has the table's highest calor, 1.35, where the others
   * stay between 1 and 1.05. The two are separate values: changing the coolant here doesn't change
   * how hot the engine runs. The " a ar" in its label isn't taken from this field either, but from
   * an entry under the family's id, so another air-cooled family would need an entry of its own.
   */
  refrig: "agua" | "ar";
  /** The engine turns its own cooling fan; the others have an electric one. */
  helice?: true;
  /** Intake and exhaust on opposite sides of the head. */
  cruzado: boolean;
  /**
   * A colour word, not a colour code. The rows use preto, prata, vermelho, laranja, azul and bege.
   * Because the type is a plain string, the compiler accepts a misspelt or new word without
   * complaint, so stay with these unless you have checked whoever reads the field.
   */
  corTampa: string;
  /** Side of the exhaust manifold and place of a turbo with the engine in front, lengthwise. */
  ladoQuente: "direito" | "esquerdo" | "ambos";
  /**
   * A position, not a part: the turbo field of a Build holds a part id such as "t50", this one
   * says where it sits on the engine. It is required even for q20b, which is described as leaving
   * the factory without one, since the player can fit a turbo later. "tampa" occurs only on the
   * boxer and "tras" only on ea189 and ea897. As with the exhaust side, the words hold for an
   * engine mounted lengthwise in front; in other cars the side comes out differently, as
   * ladoQuenteDe shows for the AP in the polux.
   */
  turbo: "frente" | "meio" | "tras" | "tampa";
  /** kg. */
  massa: number;
  /** Crankshaft and flywheel, kg·m². */
  inercia: number;
  /** N·m that stock internals take without harm. */
  forca: number;
  /** Factors on volumetric efficiency and on the flow ceiling. */
  veF: number;
  /**
   * Independent of veF, and the two often pull apart. The fire has 1.2 and 0.65: it fills well for
   * its size but soon reaches its ceiling. The ea888 is the reverse with 0.95 and 1.45. The AP is
   * the yardstick, with 1 for both and a pkShift of 0, so read other rows as a ratio to it. Values
   * here run from 0.65 to the k20's 1.6. Raising only veF strengthens an engine below its ceiling
   * without moving the ceiling itself.
   */
  vazF: number;
  /** rpm by which the filling curve's peak moves, and how much wider the curve is. */
  pkShift: number;
  /**
   * Given only where the curve is wider than normal, from 1.1 on mod5 and q20b to 1.45 on ea888;
   * the diesels all have it. Most petrol rows leave it out, so code that reads it must allow for
   * undefined: multiplied as it is, it would turn the whole result into NaN. It is a factor, while
   * pkShift is a distance in rpm that may be negative.
   */
  wF?: number;
  /** 1 or more: how much hotter than others it runs. */
  calor: number;
  /** Variable cam: switch-over rpm, and the mild profile's earlier peak, width and efficiency. */
  vtec?: { rpm: number; dPk: number; wB: number; veB: number };
  /** Injection kind, factory delivery in N·m, rpm where combustion loses pace, °C that stock pistons take. */
  diesel?: { inj: "rail" | "mec"; q: number; rpmBom: number; egt: number };
  /** Voice of the engine, and what this family changes in it. */
  som: string;
  /**
   * Values that replace or add to those of the voice named in som. Only the diesels have them, as
   * they borrow the voice of another engine: s4t, d4bt and q20b start from s151, d607 and ea897
   * from s250, ea189 and d407 from ea888. Retuning one of those voices therefore changes the
   * diesels too. Keys are plain strings, so a misspelt one compiles. The lenta in here is a small
   * number such as 0.035 and has nothing to do in scale with somPerfil.lenta, which is in rpm.
   */
  somAjuste?: Record<string, number>;
  /** Natural idle, rpm. */
  somPerfil?: { lenta: number };
  /** The junkyard draws by position: the order is data. */
  blocos: string[];
  /**
   * Must be one of blocos, which the catalogue test checks. rotuloMotorDe falls back on it when a
   * build names no block or one of another family: v8 with "1.6" becomes "V8 5.0". Don't replace
   * it with the first entry of the list, because in ap, fam2 and fs8 the default is the second:
   * the AP lists "1.6" first and defaults to "1.8". It isn't necessarily the block of a given car
   * either, since the model record has its own; the fernao leaves the factory with an AP 1.6.
   */
  blocoPadrao: string;
  /**
   * Ids in the part category "cabecote", each of which must exist there. Unlike block ids they are
   * shared between families: "serie" and "preparado" occur in every row, "racing" in the petrol
   * ones only. So a head id alone doesn't tell the engine; it needs the family beside it. Only the
   * AP has heads that change the number of valves, and only for the AP does the label look at the
   * head: v16 has 4 valves per cylinder, and 4 × 4 gives "AP 2.0 16V". The valv of its row stays
   * at 2, the value of the stock head.
   */
  cabecotes: string[];
}

/**
 * The key is the family id used by a build's motor, a model's swaps and a block's fam, so renaming
 * one means changing all of these. A new family also needs its blocks in BLOCOS, its heads among
 * the parts, one place in ACIONAMENTO_COMANDO and new totals in the catalogue test. This is a
 * plain object: an id like "constructor" would find something inherited, so check ids from outside
 * with Object.hasOwn, as rotuloMotorDe does. The presence of diesel selects the factory fuel
 * parts: "rail" gets the pump cra_fab, "mec" gets dzm_serie.
 */
export const MOTORES: Record<string, Familia> = {
  ap: {
    nome: "AP", titulo: "AP 8V", preco: 4200,
    desc: "Quatro cilindros em linha, bloco de ferro e um comando no cabeçote puxado por correia dentada. São oito válvulas, com admissão e escape do mesmo lado. O fundo aguenta pressão, o cabeçote pode dar lugar a um de 16 ou 20 válvulas e não falta peça em lugar nenhum.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", cruzado: false,
    corTampa: "preto", ladoQuente: "direito", turbo: "frente",
    massa: 125, inercia: 0.11, forca: 360, veF: 1, vazF: 1, pkShift: 0, calor: 1,
    som: "ap",
    blocos: ["1.6", "1.8", "2.0", "2.1r"], blocoPadrao: "1.8", cabecotes: ["serie", "preparado", "x8", "racing", "v16", "v20"],
  },
  boxer: {
    nome: "Boxer a ar", titulo: "Boxer 1600 a ar", preco: 3200,
    desc: "Dois cilindros deitados para cada lado e ar no lugar da água. O comando fica no bloco, tocado por engrenagem, e abre as válvulas por varetas. Pesa 100 kg, respira pouco e esquenta: com avanço ou pressão demais, é o primeiro a bater pino.",
    cil: 4, layout: "boxer", valv: 2, comando: "OHV", refrig: "ar", cruzado: true,
    corTampa: "preto", ladoQuente: "ambos", turbo: "tampa",
    massa: 100, inercia: 0.1, forca: 190, veF: 0.84, vazF: 0.82, pkShift: -350, calor: 1.35,
    som: "boxer",
    blocos: ["bx1.6", "bx1.9", "bx2.3r"], blocoPadrao: "bx1.6", cabecotes: ["serie", "preparado", "racing"],
  },
  ohc: {
    nome: "OHC", titulo: "OHC 1.6 do {car:chevette}", preco: 2600,
    desc: "O quatro cilindros do {car:chevette}: comando no cabeçote, correia dentada, oito válvulas e fluxo cruzado. É leve de giro e barato de refazer. O fundo é o ponto fraco; com turbina grande, quem avisa primeiro são as bronzinas.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", helice: true, cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "meio",
    massa: 125, inercia: 0.105, forca: 210, veF: 0.92, vazF: 0.9, pkShift: 150, calor: 1.05,
    som: "ohc",
    blocos: ["oh1.6"], blocoPadrao: "oh1.6", cabecotes: ["serie", "preparado", "racing"],
  },
  fam2: {
    nome: "Família II", titulo: "Família II 8V", preco: 4800,
    desc: "Bloco de ferro parrudo, cabeçote de fluxo cruzado com oito válvulas e comando por correia dentada. Enche bem desde baixo e recebe turbina com os internos de série. Os blocos vão de 1.8 a 2.4 e entram todos no mesmo lugar.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", cruzado: true,
    corTampa: "prata", ladoQuente: "esquerdo", turbo: "meio",
    massa: 122, inercia: 0.12, forca: 380, veF: 1.02, vazF: 1.05, pkShift: -100, calor: 1,
    som: "fam2",
    blocos: ["f1.8", "f2.0", "f2.2", "f2.4"], blocoPadrao: "f2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  fam1: {
    nome: "Família II carb.", titulo: "Família II 2.0 a carburador", preco: 4600,
    desc: "A Família II 2.0 de antes da injeção, com carburador de corpo duplo e coletor de dutos largos. Correia dentada, oito válvulas e fluxo cruzado, como a irmã injetada. A lenta é áspera, mas ela enche melhor e sobe de giro com mais vontade.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", cruzado: true,
    corTampa: "prata", ladoQuente: "esquerdo", turbo: "meio",
    massa: 124, inercia: 0.112, forca: 360, veF: 1.12, vazF: 1.1, pkShift: 0, calor: 1,
    som: "fam1",
    blocos: ["fi2.0"], blocoPadrao: "fi2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  c20xe: {
    nome: "C20XE", titulo: "C20XE 2.0 16V", preco: 11500,
    desc: "Bloco da Família II com outro cabeçote: dois comandos por correia, quatro válvulas por cilindro e dutos por onde passa um terço a mais de ar. Corta em 7.000 rpm e tem fundo para turbina. Manso embaixo, bravo do meio para cima.",
    cil: 4, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "vermelho", ladoQuente: "esquerdo", turbo: "meio",
    massa: 138, inercia: 0.105, forca: 400, veF: 1.17, vazF: 1.42, pkShift: 900, calor: 1,
    som: "c20xe",
    blocos: ["xe2.0", "xe2.2r"], blocoPadrao: "xe2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  s250: {
    nome: "250", titulo: "250 seis cilindros 4.1", preco: 7800,
    desc: "Seis cilindros em linha, 4,1 litros e 222 kg. O comando mora no bloco, tocado por engrenagem, e abre doze válvulas por varetas. Gira pouco e não precisa girar: o fundo aguenta o dobro de um bom quatro cilindros. Reserve um cofre comprido e um guincho.",
    cil: 6, layout: "linha", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: false,
    corTampa: "laranja", ladoQuente: "esquerdo", turbo: "frente",
    massa: 222, inercia: 0.2, forca: 760, veF: 1, vazF: 1, pkShift: 0, calor: 1,
    som: "s250",
    blocos: ["4.1", "4.1r"], blocoPadrao: "4.1", cabecotes: ["serie", "preparado", "racing"],
  },
  s151: {
    nome: "151", titulo: "151 quatro cilindros 2.5", preco: 3600,
    desc: "É o 250 com dois cilindros a menos: 2,5 litros, comando no bloco por engrenagem e varetas. Admissão e escape dividem o mesmo lado, o que aperta a respiração. Puxa desde a lenta e perde o interesse perto de 4.500 rpm.",
    cil: 4, layout: "linha", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: false,
    corTampa: "azul", ladoQuente: "esquerdo", turbo: "frente",
    massa: 170, inercia: 0.16, forca: 420, veF: 0.9, vazF: 0.88, pkShift: -600, calor: 1,
    som: "s151",
    blocos: ["2.5"], blocoPadrao: "2.5", cabecotes: ["serie", "preparado", "racing"],
  },
  v8: {
    nome: "V8", titulo: "V8 302 5.0", preco: 14500,
    desc: "Oito cilindros em V, comando no meio do bloco por corrente e dezesseis válvulas por varetas. Cada bancada tem o seu coletor, então o escape sai pelos dois lados. Nenhum outro motor a gasolina daqui aguenta tanto torque no fundo.",
    cil: 8, layout: "v", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: true,
    corTampa: "azul", ladoQuente: "ambos", turbo: "frente",
    massa: 215, inercia: 0.23, forca: 980, veF: 1.03, vazF: 0.95, pkShift: -900, calor: 1,
    som: "v8",
    blocos: ["v5.0", "v5.8r", "v8.6r"], blocoPadrao: "v5.0", cabecotes: ["serie", "preparado", "racing"],
  },
  ea888: {
    nome: "EA888", titulo: "EA888 2.0 16V turbo de injeção direta", preco: 16500,
    desc: "Nasceu com turbina e injeção direta: quatro cilindros, 16 válvulas e dois comandos por corrente. O torque aparece cedo e fica reto até perto do corte. O fundo segura bastante; quem pede substituta primeiro é a turbina de fábrica.",
    cil: 4, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "meio",
    massa: 142, inercia: 0.098, forca: 430, veF: 0.95, vazF: 1.45, pkShift: 0, wF: 1.45, calor: 1,
    som: "ea888",
    blocos: ["ea2.0"], blocoPadrao: "ea2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  k20: {
    nome: "K20", titulo: "K20 2.0 16V de comando variável", preco: 13500,
    desc: "Dois comandos por corrente, 16 válvulas e um segundo perfil de cames que entra perto de 5.800 rpm. Antes disso é um 2.0 educado; depois, respira como motor de pista e vai a 8.200. Com internos de série, turbina só de pouca pressão.",
    cil: 4, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "vermelho", ladoQuente: "direito", turbo: "meio",
    massa: 136, inercia: 0.085, forca: 390, veF: 1.27, vazF: 1.6, pkShift: 2900, wF: 1.12, calor: 1,
    vtec: { rpm: 5800, dPk: 2400, wB: 1.35, veB: 0.92 },
    som: "k20",
    blocos: ["k2.0", "k2.4"], blocoPadrao: "k2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  fire: {
    nome: "Fire", titulo: "Fire 1.0 8V", preco: 2400,
    desc: "Um litro, oito válvulas e 86 kg: dá para tirar do cofre com uma cinta e um amigo. Comando no cabeçote por correia dentada e fluxo cruzado. Enche bem para o tamanho, mas as bielas foram feitas para economizar, não para segurar pressão.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "esquerdo", turbo: "meio",
    massa: 86, inercia: 0.068, forca: 180, veF: 1.2, vazF: 0.65, pkShift: 1200, calor: 1,
    som: "fire",
    blocos: ["fr1.0", "fr1.4"], blocoPadrao: "fr1.0", cabecotes: ["serie", "preparado", "racing"],
  },
  vhc: {
    nome: "VHC", titulo: "VHC 1.0 8V", preco: 2600,
    desc: "O 1.0 de taxa alta dos populares, com oito válvulas, fluxo cruzado e comando por correia. Responde cedo e gasta pouco. Aguenta um pouco mais que o Fire e tem irmãos de 1.4 e 1.6 que usam os mesmos suportes.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "esquerdo", turbo: "meio",
    massa: 92, inercia: 0.074, forca: 200, veF: 1.2, vazF: 0.65, pkShift: 800, calor: 1,
    som: "vhc",
    blocos: ["vh1.0", "vh1.4", "vh1.6"], blocoPadrao: "vh1.0", cabecotes: ["serie", "preparado", "racing"],
  },
  mod5: {
    nome: "Modular", titulo: "Modular 2.0 20V de cinco cilindros", preco: 9800,
    desc: "Cinco cilindros em linha, 20 válvulas e dois comandos por correia. O número ímpar dá um ronco rouco que não se confunde. Respira bem e o fundo já nasceu pronto para turbina; em troca, é tão comprido que a correia trabalha rente à longarina.",
    cil: 5, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "meio",
    massa: 158, inercia: 0.12, forca: 430, veF: 1.3, vazF: 0.65, pkShift: 1600, wF: 1.1, calor: 1,
    som: "mod5",
    blocos: ["md2.0", "md2.4"], blocoPadrao: "md2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  tc16: {
    nome: "TC", titulo: "TC 2.0 16V de dois comandos", preco: 7200,
    desc: "Um 2.0 de dois comandos, 16 válvulas e fluxo cruzado, com correia dentada. O curso é longo, mas o cabeçote compensa e ele passa dos 6.500 rpm sem esforço. Aceita turbina com os internos de série. Correia vencida aqui custa o cabeçote inteiro.",
    cil: 4, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "vermelho", ladoQuente: "esquerdo", turbo: "meio",
    massa: 140, inercia: 0.1, forca: 380, veF: 1.2, vazF: 0.65, pkShift: 800, calor: 1,
    som: "tc16",
    blocos: ["tc2.0"], blocoPadrao: "tc2.0", cabecotes: ["serie", "preparado", "racing"],
  },
  c16: {
    nome: "C16", titulo: "C16 1.6 16V de dois comandos", preco: 6800,
    desc: "Dois comandos por correia e 16 válvulas em só 1,6 litro. Abaixo de 3.500 rpm quase não está em casa; lá em cima respira como motor grande. Pesa 118 kg, e o fundo é mais fino que o do C20XE: suba a pressão aos poucos.",
    cil: 4, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "vermelho", ladoQuente: "esquerdo", turbo: "meio",
    massa: 118, inercia: 0.09, forca: 300, veF: 1.15, vazF: 1.3, pkShift: 900, calor: 1,
    som: "c20xe",
    blocos: ["c1.6"], blocoPadrao: "c1.6", cabecotes: ["serie", "preparado", "racing"],
  },
  fs8: {
    nome: "FS", titulo: "FS 1.3 8V", preco: 2200,
    desc: "O pequeno do {car:sabia}: oito válvulas, comando por correia e um carburador que cabe na palma da mão. Respira pouco e não nasceu para turbina, mas se desmonta inteiro em cima de uma mesa. O 1.5 entra no mesmo lugar e ajuda bastante.",
    cil: 4, layout: "linha", valv: 2, comando: "SOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "esquerdo", turbo: "meio",
    massa: 90, inercia: 0.07, forca: 170, veF: 0.68, vazF: 0.7, pkShift: 300, calor: 1.05,
    som: "fire",
    blocos: ["fs1.05", "fs1.3", "fs1.5"], blocoPadrao: "fs1.3", cabecotes: ["serie", "preparado", "racing"],
  },
  ea211: {
    nome: "EA211", titulo: "EA211 1.0 12V turbo de três cilindros", preco: 9500,
    desc: "Três cilindros, 12 válvulas, dois comandos por correia e turbina com injeção direta, tudo em 88 kg. O torque vem cheio desde baixo, o que não se espera de um litro. O fundo aguenta mais do que parece: 260 Nm sem abrir o motor.",
    cil: 3, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "meio",
    massa: 88, inercia: 0.06, forca: 260, veF: 1, vazF: 1.3, pkShift: 0, wF: 1.4, calor: 1,
    som: "ea211",
    blocos: ["ea1.0"], blocoPadrao: "ea1.0", cabecotes: ["serie", "preparado", "racing"],
  },
  ea189: {
    nome: "EA189", titulo: "EA189 2.0 16V biturbo diesel", preco: 19500,
    desc: "Diesel de quatro cilindros com common rail, 16 válvulas e dois comandos por correia. Usa duas turbinas em série, uma pequena para acordar e uma grande para empurrar. O torque chega antes de 2.000 rpm, e o fundo deixa o módulo trabalhar.",
    cil: 4, layout: "linha", valv: 4, comando: "DOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "tras",
    massa: 178, inercia: 0.15, forca: 620, veF: 1.12, vazF: 1.2, pkShift: -1500, wF: 1.25, calor: 1,
    diesel: { inj: "rail", q: 431, rpmBom: 2410, egt: 750 },
    som: "ea888",
    somAjuste: { matraca: 0.75, matracaF: 2300, agudo: 0.1, aspero: 0.16, batida: 1.3, batidaF: 150, tucho: 0.8, abaf: 380, abafC: 760, uivo: 0.2, adm: 0.5, assobio: 1.1, abafT: 300, lenta: 0.012 },
    somPerfil: { lenta: 800 },
    blocos: ["dz2.0"], blocoPadrao: "dz2.0", cabecotes: ["serie", "preparado"],
  },
  ea897: {
    nome: "EA897", titulo: "EA897 3.0 V6 24V turbo diesel", preco: 31000,
    desc: "V6 diesel de 24 válvulas, com common rail e comandos por corrente. Liso de ouvir e bruto de empurrar. O fundo aguenta bem mais diesel do que a fábrica manda injetar, e a diferença está toda no módulo.",
    cil: 6, layout: "v", ordem: [1, 4, 3, 6, 2, 5], valv: 4, comando: "DOHC", refrig: "agua", helice: true, cruzado: true,
    corTampa: "preto", ladoQuente: "ambos", turbo: "tras",
    massa: 198, inercia: 0.17, forca: 840, veF: 1.12, vazF: 1.2, pkShift: -1500, wF: 1.3, calor: 1,
    diesel: { inj: "rail", q: 597, rpmBom: 2580, egt: 750 },
    som: "s250",
    somAjuste: { matraca: 0.55, matracaF: 2200, agudo: 0.08, aspero: 0.1, batida: 0.7, batidaF: 130, tucho: 0.5, abaf: 340, adm: 0.5, assobio: 1, abafT: 280, lenta: 0.008 },
    somPerfil: { lenta: 750 },
    blocos: ["dz3.0v"], blocoPadrao: "dz3.0v", cabecotes: ["serie", "preparado"],
  },
  d607: {
    nome: "6.07T", titulo: "6.07T 4.2 turbo diesel de seis cilindros", preco: 17500,
    desc: "Seis cilindros de caminhão: 395 kg, comando no bloco por engrenagem, doze válvulas e bomba injetora mecânica. Não gira porque não precisa. Abra a bomba e o que passa a faltar é turbina para queimar tanto diesel.",
    cil: 6, layout: "linha", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "meio",
    massa: 395, inercia: 0.33, forca: 980, veF: 1.05, vazF: 1, pkShift: -1700, wF: 1.2, calor: 1,
    diesel: { inj: "mec", q: 524, rpmBom: 1820, egt: 750 },
    som: "s250",
    somAjuste: { matraca: 1.35, matracaF: 1750, agudo: 0.07, aspero: 0.2, batida: 1.5, batidaF: 105, tucho: 0.9, adm: 0.6, assobio: 0.7, abafT: 280, lenta: 0.02 },
    somPerfil: { lenta: 700 },
    blocos: ["dz4.2"], blocoPadrao: "dz4.2", cabecotes: ["serie", "preparado"],
  },
  s4t: {
    nome: "S4T", titulo: "S4T 4.0 turbo diesel de quatro cilindros", preco: 9800,
    desc: "Quatro cilindros de um litro cada, comando no bloco por engrenagem e bomba injetora mecânica. Cada explosão se ouve na esquina e se sente no volante. Fundo forte, corte perto de 4.000 rpm. Fumaça preta na saída é diesel sobrando, não defeito.",
    cil: 4, layout: "linha", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: false,
    corTampa: "azul", ladoQuente: "esquerdo", turbo: "meio",
    massa: 330, inercia: 0.3, forca: 760, veF: 1.03, vazF: 1, pkShift: -1900, wF: 1.15, calor: 1,
    diesel: { inj: "mec", q: 383, rpmBom: 1740, egt: 750 },
    som: "s151",
    somAjuste: { matraca: 1.7, matracaF: 1700, agudo: 0.14, aspero: 0.28, batida: 2, batidaF: 95, tucho: 1.1, assobio: 0.85, abafT: 300, lenta: 0.035 },
    somPerfil: { lenta: 750 },
    blocos: ["dz4.0"], blocoPadrao: "dz4.0", cabecotes: ["serie", "preparado"],
  },
  d4bt: {
    nome: "4BT", titulo: "4BT 3.9 turbo diesel de quatro cilindros", preco: 14500,
    desc: "O quatro cilindros de caminhão leve que todo preparador de diesel procura. Comando no bloco por engrenagem, bomba mecânica e um fundo mais forte que o do seis cilindros da {car:boiadeira}. Pesa 345 kg e treme tudo em volta: reaperte os coxins depois da primeira puxada.",
    cil: 4, layout: "linha", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: true,
    corTampa: "bege", ladoQuente: "direito", turbo: "meio",
    massa: 345, inercia: 0.31, forca: 1050, veF: 1.06, vazF: 1.05, pkShift: -1800, wF: 1.2, calor: 1,
    diesel: { inj: "mec", q: 443, rpmBom: 1560, egt: 780 },
    som: "s151",
    somAjuste: { matraca: 1.8, matracaF: 1800, agudo: 0.16, aspero: 0.3, batida: 2.2, batidaF: 105, tucho: 1.2, assobio: 0.8, abafT: 300, lenta: 0.035 },
    somPerfil: { lenta: 750 },
    blocos: ["dz3.9"], blocoPadrao: "dz3.9", cabecotes: ["serie", "preparado"],
  },
  q20b: {
    nome: "Q20B", titulo: "Q20B 3.9 diesel aspirado de quatro cilindros", preco: 5200,
    desc: "O S4T antes de ganhar turbina: 3,9 litros, oito válvulas, comando no bloco por engrenagem e bomba mecânica. Respira mal e não tem pressa. É barato, aguenta desaforo e serve de base para quem quer escolher a própria turbina.",
    cil: 4, layout: "linha", valv: 2, comando: "OHV", refrig: "agua", helice: true, cruzado: false,
    corTampa: "azul", ladoQuente: "esquerdo", turbo: "meio",
    massa: 305, inercia: 0.3, forca: 600, veF: 0.98, vazF: 0.9, pkShift: -2000, wF: 1.1, calor: 1,
    diesel: { inj: "mec", q: 277, rpmBom: 1660, egt: 750 },
    som: "s151",
    somAjuste: { matraca: 1.9, matracaF: 1650, agudo: 0.18, aspero: 0.3, batida: 2.2, batidaF: 90, tucho: 1.2, lenta: 0.04 },
    somPerfil: { lenta: 750 },
    blocos: ["dz3.9q"], blocoPadrao: "dz3.9q", cabecotes: ["serie", "preparado"],
  },
  d407: {
    nome: "4.07TCA", titulo: "4.07TCA 2.8 turbo diesel de quatro cilindros", preco: 12800,
    desc: "Diesel de 2,8 litros com comando no cabeçote tocado por engrenagem e três válvulas por cilindro, duas para o ar entrar e uma para sair. Bomba injetora mecânica. É o mais leve dos diesel de bomba e o que mais gira: vai a 4.600 rpm.",
    cil: 4, layout: "linha", valv: 3, comando: "SOHC", refrig: "agua", cruzado: true,
    corTampa: "preto", ladoQuente: "direito", turbo: "meio",
    massa: 215, inercia: 0.18, forca: 640, veF: 1.08, vazF: 1.1, pkShift: -1600, wF: 1.2, calor: 1,
    diesel: { inj: "mec", q: 349, rpmBom: 2180, egt: 750 },
    som: "ea888",
    somAjuste: { matraca: 1, matracaF: 2000, agudo: 0.12, aspero: 0.2, batida: 1.6, batidaF: 140, tucho: 0.9, abaf: 400, uivo: 0.1, adm: 0.55, assobio: 1.05, abafT: 320, lenta: 0.016 },
    somPerfil: { lenta: 800 },
    blocos: ["dz2.8"], blocoPadrao: "dz2.8", cabecotes: ["serie", "preparado"],
  },
};
