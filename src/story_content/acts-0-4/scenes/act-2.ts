import { alimInj } from "../../../catalogue";
import { S } from "../../../core";
import { buildOf } from "../../../save";
import type { LinhaCena } from "../../../characters";
import { correCom, noCarroDoTio, temFlag, venceuPor } from "../../guards";

const correInjetado = (): boolean => alimInj(buildOf(S.cur).alim);

export const CENAS_2: Record<string, LinhaCena[]> = {
  ato2_inicio: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: 'O Seu Zé prega uma lista de serviço na parede. Ela tapa a caderneta, bem na linha "1 semana".' },
    { q: "voce", t: "Já é segunda, Seu Zé. O ônibus sai às seis." },
    { q: "seu_ze", t: "Chegou carta da federação pro seu tio." },
    {
      q: "seu_ze",
      t: "É a Copa Street, corrida de comida caseira: sem slick, turbina até 58. São quinhentos, na Secretaria do Autódromo.",
    },
    { q: "narr", t: "Junto veio um cartão-postal do seu tio: uma praia. O carimbo é de Pedra Alta." },
    { q: "narr", t: "Às seis, o ônibus passa na rua. O Seu Zé martela a bancada até ele sumir." },
  ],

  avelino_inicio: [
    { cena: "garagem", palco: ["avelino", "seu_ze"] },
    {
      q: "avelino",
      t: "O {car:imperial_cupe} é de 12 de março de 75, {meu filho|minha filha}, na cor que a Lourdes escolheu.",
    },
    { q: "avelino", t: "Comigo ele só ia até o portão, olhava a rua e voltava." },
    {
      q: "avelino",
      t: "Tá na Concessionária, por doze mil. Eu só peço que não troque o banco da direita. Era o da Lourdes.",
    },
  ],
  avelino_fim: [
    { cena: "garagem", palco: ["avelino", "seu_ze"] },
    { q: "avelino", t: "Anda com a janela aberta, {meu filho|minha filha}. Ela cantava por cima do motor." },
    { q: "seu_ze", t: "Em que tom?" },
    { q: "avelino", t: "No dela." },
  ],

  copa_street_antes: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "{apelido}, pista um. Escreva nesta linha se você é {o dono|a dona} do carro." },
    { q: "narr", t: 'O Seu Zé escreve "emprestado" e devolve a caneta.', se: noCarroDoTio },
    { q: "narr", t: 'O Seu Zé escreve o seu nome e, do lado, sublinhado: "pago".', se: () => !noCarroDoTio() },
    { q: "nelson", t: "Declaração aceita. Artigo 7: quem perder ajuda a varrer." },
  ],
  copa_street_r1: [
    { cena: "autodromo", palco: ["galego"] },
    { q: "narr", t: "A sua perna pula em cima do pedal. Você segura o joelho com a mão." },
    { q: "galego", t: "Montei. Sobrou parafuso." },
  ],
  copa_street_r2: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Um {car:fernao}, que gracinha.",
      se: () => correCom("fernao"),
    },
    {
      q: "marcao",
      t: "Quantos quilos de pressão você pôs aí?",
      se: () => !correCom("fernao"),
    },
    { q: "marcao", t: "A minha turbina chama Ana, que nem a minha filha, e as duas acordam bravas." },
  ],
  copa_street_r3: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: 'Kelly. Você ia falar "boa sorte". Guarda.' },
    { q: "kelly", t: "Piscou." },
  ],
  copa_street_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Piscou. Chegou antes. Que raiva.", se: () => venceuPor("pista") },
    { q: "kelly", t: "Não piscou. Que raiva.", se: () => !venceuPor("pista") },
    { q: "kelly", t: "Quem espera o verde já perdeu. Da última amarela até ele, meio segundo. Decora. Eu volto." },
    {
      q: "narr",
      t: "Do lado de fora da cerca, o Seu Avelino escuta o {car:imperial_cupe} voltar.",
      se: () => correCom("imperial_cupe"),
    },
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "{Campeão|Campeã} de carburador. Por que três misturas diferentes em três baterias?",
      se: () => !temFlag("bia_modulo") && !correInjetado(),
    },
    {
      q: "bia",
      t: "{Campeão|Campeã} de injeção. Quem fez esse mapa, com a mesma mistura nas três baterias?",
      se: () => !temFlag("bia_modulo") && correInjetado(),
    },
    {
      q: "bia",
      t: "De novo você. Acerta o módulo dos outros e corre de carburador?",
      se: () => temFlag("bia_modulo") && !correInjetado(),
    },
    {
      q: "bia",
      t: "De novo você. Quem te ajudou a melhorar esse mapa desde a Pistarra?",
      se: () => temFlag("bia_modulo") && correInjetado(),
    },
    { q: "voce", t: "Eu escuto o Seu Zé." },
    {
      q: "bia",
      t: "Eu meço. Sou a Bia Lambda, e amanhã às 8h eu passo na sua garagem. Não, 8h05.",
      se: () => !temFlag("bia_modulo"),
    },
    { q: "bia", t: "Eu meço. Amanhã às 8h eu passo na sua garagem. Não, 8h05.", se: () => temFlag("bia_modulo") },
    { q: "voce", t: "Amanhã pode. Segunda, às seis, eu pego o ônibus." },
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "tedim", t: "Isso é prata, {fofo|fofa}, prata de verdade!" },
    { q: "seu_ze", t: "É lata. Vai precisar polir." },
    { q: "narr", t: 'Ele anota na lista da parede: "Polir a taça, toda segunda, às seis".' },
  ],
  copa_street_derrota: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Aplica-se o artigo 7: a vassoura fica atrás da Secretaria." },
    { q: "seu_ze", t: "Puxa no Vorara, escuta a queixa e se inscreve de novo." },
  ],
};
