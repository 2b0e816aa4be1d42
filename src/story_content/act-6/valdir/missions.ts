/*
 * Two chains of missions, one for the licence in act 3 and one for Valdir's protest in act 5. Each
 * mission names its successor in prox, and only the head of a chain carries requer, so the act is
 * tested there. Goals point by key to a test, a race in ./races or the order that install.ts
 * registers as enc_valdir.
 */
import type { Missao } from "../../../rules";

/**
 * Only the second mission grants the licenca flag. By its text, a declared 6.500 accepts runs from
 * 6.500 to 6.600, and 6.499 fails at once.
 */
export const MISSOES_CARTEIRA: Missao[] = [
  {
    id: "lp1_constancia",
    ato: 3,
    titulo: "Três passadas iguais",
    desc: "A carteira de piloto não se compra. O primeiro teste é andar igual três vezes, na Secretaria do Autódromo.",
    obj: [{ tipo: "teste", teste: "constancia", txt: "Faça três passadas seguidas com até 0,150 s de diferença" }],
    inicio: "lp_inicio",
    fim: "lp_constancia_fim",
    requer: (s) => s.ato >= 3,
    requerTxt: "Abre no Ato 3",
    rec: { dinheiro: 2000, famaPista: 5 },
    prox: ["lp2_indice"],
  },
  {
    id: "lp2_indice",
    ato: 3,
    titulo: "Palavra dada",
    desc: "Diga quanto vai fazer e faça. Crave um pouco abaixo do que o carro faz: andar mais rápido que o cravado reprova na hora.",
    obj: [{ tipo: "teste", teste: "indice", txt: "Ande três vezes seguidas até 0,100 s acima do tempo cravado" }],
    fim: "lp_indice_fim",
    rec: { dinheiro: 3000, famaPista: 8, flags: ["licenca"] },
  },
];

/**
 * The two race missions have no scenes of their own, because their events carry them. The last has
 * no rec: its money is the premio of ENCOMENDA_VALDIR. Its id, vd4_acerto, is also tested by the
 * dialogue of act 7.
 */
export const MISSOES_VALDIR: Missao[] = [
  {
    id: "vd1_vistoria",
    ato: 5,
    titulo: "Quatro carimbos",
    desc: "O Doutor Valdir protestou. Leve ao Seu Nelson um carro que caiba em uma categoria do Brasileiro: não custa nada.",
    obj: [{ tipo: "teste", teste: "vistoria", txt: "Passe um carro na vistoria do Autódromo" }],
    inicio: "vd_protesto_inicio",
    fim: "vd_protesto_fim",
    requer: (s) => s.ato >= 5,
    requerTxt: "Abre no Ato 5",
    rec: { famaPista: 5 },
    prox: ["vd2_kelly"],
  },
  {
    id: "vd2_kelly",
    ato: 5,
    titulo: "É salário",
    desc: "A Kelly corre para o Doutor Valdir agora. Inscrição de R$ 1.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "evento", ev: "vd_kelly", txt: "Vença a Kelly no Autódromo" }],
    rec: { famaPista: 5 },
    prox: ["vd3_valdir"],
  },
  {
    id: "vd3_valdir",
    ato: 5,
    titulo: "Doutor Valdir, piloto",
    desc: "Sem piloto para contratar, o Doutor Valdir vai correr. Inscrição de R$ 2.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "evento", ev: "vd_valdir", txt: "Vença o Doutor Valdir à noite" }],
    rec: { famaPista: 10 },
    prox: ["vd4_acerto"],
  },
  {
    id: "vd4_acerto",
    ato: 5,
    titulo: "Fila atrás da Dona Neide",
    desc: "O Doutor Valdir trouxe o carro para acertar. Aceite o serviço com o Vorara, na Pistarra.",
    obj: [{ tipo: "encomenda", enc: "enc_valdir", txt: "Entregue o carro do Doutor Valdir com 950 cv limpos" }],
    inicio: "vd_enc_antes",
    fim: "vd_enc_fim",
  },
];
