export interface Cookie {
  name: string;
  value: string;
  /**
   * Sends the cookie to all hosts of this domain, e.g. ".bank.example". Without it, only to the host that it was set
   * for.
   */
  domain?: string;
  /** An ISO date and time. Without it, the cookie is deleted when the app closes. */
  expires?: string;
}
