/** What other rooms ask of `workshop`. Optional: without it the caller goes on with its default. */
export interface GanchosWorkshop {
  /** Advances the free-revving engine of the workshop. */
  tickMotorLivre?(dt: number): void;
  /** The cart of the parts shop is open. */
  carrinhoAberto?(): boolean;
  fecharCarrinho?(): void;
}
