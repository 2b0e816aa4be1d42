// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaAmpIgn, PecaModulo } from "./record";

/**
 * Rows name their own picture, so comIcone isn't needed. The boost each system can fire through is
 * text only: at 1.5 bar on petrol the stock distributor misfires, past its 1.1, while the coils
 * still burn well, up to about 2.4. The last row stands for engines with no spark at all; oculto
 * and diesel set it apart from the two a player would choose between.
 */
export const ign: Peca[] = [
  { id: "cabos", nome: "Distribuidor e cabos de série", preco: 0, nv: 1, icone: "cabos",
    ef: "Uma bobina para todos. Acima de 1,1 bar de pressão a faísca apaga e o motor falha." },
  { id: "bobinas", nome: "Bobinas individuais", preco: 1400, nv: 2, icone: "bobina",
    ef: "Uma bobina em cada vela: queima limpo até ≈ 2,4 bar na gasolina, 2,0 no etanol e 1,7 no metanol." },
  { id: "nenhuma", nome: "Sem ignição (diesel)", preco: 0, nv: 1, icone: "cabos", oculto: true, diesel: true,
    ef: "O diesel acende sozinho quando o pistão aperta o ar." },
];

/** One channel per cylinder; an engine with another count gets nothing from it. */
export const ampIgn: PecaAmpIgn[] = [
  { id: "nao", nome: "Sem amplificador de centelha", preco: 0, nv: 1, icone: "bobina",
    ef: "As bobinas trabalham só com o que o módulo manda." },
  { id: "fp4", nome: "Faísca Pro de 4 canais", preco: 2600, nv: 3, icone: "faisca_pro", canais: 4,
    ef: "Vai entre o módulo e as bobinas e deixa a faísca firme com ≈ 5 bar a mais. Para quatro cilindros; no de três, sobra um canal." },
  { id: "fp5", nome: "Faísca Pro de 5 canais", preco: 3100, nv: 3, icone: "faisca_pro", canais: 5,
    ef: "O mesmo reforço de centelha no cinco cilindros, um canal para cada bobina. Em outro motor não liga." },
  { id: "fp6", nome: "Faísca Pro de 6 canais", preco: 3600, nv: 3, icone: "faisca_pro", canais: 6,
    ef: "Segura a centelha do seis cilindros quando a turbina passa de 2 bar. Pede bobinas individuais e módulo." },
  { id: "fp8", nome: "Faísca Pro de 8 canais", preco: 4600, nv: 4, icone: "faisca_pro", canais: 8,
    ef: "Para o V8 de blower ou bi-turbo: sem ele, metanol e 3 bar apagam as velas. Pede bobinas individuais e módulo." },
];

/**
 * By its text, fx3 goes only with no module or with Módulo 1, which are the ids none and m1 in
 * ecu. From m2 up, the module brings a 2-step of its own.
 */
export const step3: Peca[] = [
  { id: "nao", nome: "Sem 3-step", preco: 0, nv: 1, icone: "cabos",
    ef: "Quem segura o giro da largada é o seu pé direito." },
  { id: "fx3", nome: "3-step Faísca FX-3", preco: 1900, nv: 2, icone: "tres_step",
    ef: "Corta a ignição em três giros: no burnout, alinhado na largada e no limite. Com turbo, já larga com um pouco de pressão. Só sem módulo ou com o Módulo 1." },
];

/**
 * The number in modulo rises with the row, from 0 to 3, and the texts of m2 and m3 build on the
 * one before, so a feature can be asked for as "at least 2". The empty choice has the id none
 * here, not nao as in ampIgn and step3. Shifting without lifting in m3 also needs the
 * quick-engaging gearbox, and the text of that gearbox in cambio names Módulo 3 in turn.
 */
export const ecu: PecaModulo[] = comIcone<PecaModulo>("ecu", [
  { id: "none", nome: "Sem módulo", preco: 0, nv: 1, modulo: 0,
    ef: "Acerto no gicleur e no distribuidor, com chave de fenda e ouvido." },
  { id: "m1", nome: "Módulo 1 (entrada)", preco: 2500, nv: 3, modulo: 1,
    ef: "Mapa de combustível e de ponto por rotação. É o que faz a injeção funcionar." },
  { id: "m2", nome: "Módulo 2 (pro)", preco: 5000, nv: 3, modulo: 2,
    ef: "Além dos mapas, tem 2-step para largar com a turbina cheia e pressão diferente em cada marcha." },
  { id: "m3", nome: "Módulo 3 (competição)", preco: 8500, nv: 4, modulo: 3,
    ef: "Tudo do Módulo 2 mais controle de tração e troca de marcha sem tirar o pé: com câmbio de engate rápido, ele corta a ignição na subida." },
]);
