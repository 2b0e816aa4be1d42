/** The rooms behind the title have arrived, with their art. */
export let jogoInteiro = false;

/** The press that waits for them. */
let pedido: (() => void) | null = null;

/** Does it at once, or when the game is whole: of several presses the last one counts. */
export function quandoInteiro(faz: () => void): void {
  if (jogoInteiro) faz();
  else pedido = faz;
}

export function marcaInteiro(): void {
  jogoInteiro = true;
}

export function esquecePedido(): void {
  pedido = null;
}

/** What was pressed meanwhile. */
export function atendePedido(): void {
  const faz = pedido;
  pedido = null;
  faz?.();
}
