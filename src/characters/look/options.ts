/** What each part of a look can be, with the words of the editor. The ids stand in saves. */
export const OPCOES = {
  corpo: [
    ["magro", "Magro"],
    ["medio", "Médio"],
    ["forte", "Forte"],
  ],
  altura: [
    ["baixa", "Baixa"],
    ["media", "Média"],
    ["alta", "Alta"],
  ],
  tracos: [
    ["masc", "Masculino"],
    ["fem", "Feminino"],
  ],
  idade: [
    ["jovem", "Jovem"],
    ["adulto", "Adulto"],
    ["idoso", "Coroa"],
  ],
  rosto: [
    ["oval", "Oval"],
    ["redondo", "Redondo"],
    ["quadrado", "Quadrado"],
    ["fino", "Fino"],
  ],
  olhos: [
    ["normal", "Normais"],
    ["grandes", "Grandes"],
    ["puxados", "Puxados"],
    ["semicerrados", "Sonolentos"],
  ],
  corOlhos: [
    ["castanho", "Castanhos"],
    ["escuro", "Pretos"],
    ["mel", "Mel"],
    ["verde", "Verdes"],
    ["azul", "Azuis"],
    ["cinza", "Cinza"],
  ],
  sobrancelha: [
    ["reta", "Reta"],
    ["arqueada", "Arqueada"],
    ["grossa", "Grossa"],
    ["brava", "Brava"],
  ],
  expressao: [
    ["sorriso", "Sorriso"],
    ["neutra", "Neutra"],
    ["serio", "Sério"],
    ["debochado", "Debochado"],
  ],
  cabelo: [
    ["careca", "Careca"],
    ["maquina", "Máquina zero"],
    ["curto", "Curto"],
    ["degrade_curto", "Curto degradê"],
    ["degrade_medio", "Degradê médio"],
    ["degrade_grande", "Degradê grande"],
    ["para_tras", "Penteado para trás"],
    ["topete", "Topete"],
    ["espetado", "Espetado"],
    ["cacheado", "Cacheado"],
    ["blackpower", "Black power"],
    ["comprido", "Comprido"],
    ["volumoso", "Volumoso"],
    ["rabo", "Rabo de cavalo"],
    ["coque", "Coque"],
    ["moicano", "Moicano"],
    ["trancas", "Tranças"],
    ["calvo", "Calvo"],
  ],
  barba: [
    ["nenhuma", "Sem barba"],
    ["por_fazer", "Por fazer"],
    ["bigode", "Bigode"],
    ["cavanhaque", "Cavanhaque"],
    ["cheia", "Cheia"],
  ],
  chapeu: [
    ["nenhum", "Nada"],
    ["bone", "Boné"],
    ["bone_tras", "Boné para trás"],
    ["gorro", "Gorro"],
    ["bandana", "Bandana"],
    ["boina", "Boina"],
  ],
  oculos: [
    ["nenhum", "Sem óculos"],
    ["grau", "De grau"],
    ["escuros", "Escuros"],
  ],
  roupa: [
    ["camiseta", "Camiseta"],
    ["polo", "Polo"],
    ["botao", "Camisa de botão"],
    ["regata", "Regata"],
    ["jaqueta", "Jaqueta"],
    ["sueter", "Suéter"],
    ["cardiga", "Cardigã"],
    ["colete", "Colete de pista"],
    ["macacao_corrida", "Macacão de corrida"],
    ["macacao_mecanico", "Macacão de mecânico"],
  ],
  calca: [
    ["jeans", "Jeans"],
    ["trabalho", "Calça de trabalho"],
    ["sarja", "Sarja"],
    ["bermuda", "Bermuda"],
  ],
  sapato: [
    ["tenis", "Tênis"],
    ["bota", "Bota"],
    ["sapato", "Sapato"],
  ],
  mao: [
    ["nenhum", "Nada"],
    ["chave", "Chave de boca"],
    ["prancheta", "Prancheta"],
    ["celular", "Celular"],
    ["radio", "Rádio"],
    ["bandeira", "Bandeira"],
    ["chaves", "Chave do carro"],
  ],
  pose: [
    ["relaxado", "Relaxado"],
    ["bolso", "Mão no bolso"],
    ["cintura", "Mão na cintura"],
    ["cruzados", "Braços cruzados"],
  ],
  brinco: [
    ["ponto", "Ponto"],
    ["argola", "Argola"],
  ],
  brincoLados: [
    [1, "Uma orelha"],
    [2, "As duas orelhas"],
  ],
} as const;

/**
 * The names of the lists above, taken from the object itself, so a new list joins this type
 * without further work. It still needs a field in `Visual` and a default in `PADRAO`, because
 * `normaliza` puts `PADRAO`'s value wherever the stored one is not in the list.
 */
export type CampoDeOpcao = keyof typeof OPCOES;
/**
 * The ids of one list as a union: `[number]` takes any pair and `[0]` its id, leaving the editor's
 * word aside. This rests on the `as const` above, without which the ids would widen to plain
 * strings and numbers. `Opcao<"corpo">` is "magro", "medio" or "forte", and `Opcao<"brincoLados">`
 * is the numbers 1 and 2, not their text.
 */
export type Opcao<C extends CampoDeOpcao> = (typeof OPCOES)[C][number][0];

/**
 * `Object.keys` is typed as plain strings; the cast holds because the object is written out in
 * full and gains no keys later. `normaliza` walks this list to replace unknown ids. A field that
 * borrows another's list is not in it: `mao2` uses the ids of `mao` and has to be checked on its
 * own, since `valido` would let any value of it pass.
 */
export const CAMPOS_DE_OPCAO = Object.keys(OPCOES) as CampoDeOpcao[];

/** Fields without a list of their own take anything. */
export const valido = (campo: string, valor: unknown): boolean =>
  !Object.hasOwn(OPCOES, campo) || OPCOES[campo as CampoDeOpcao].some(([id]) => id === valor);
