export interface Cookie {
  name: string;
  value: string;
  /** Where it counts beside the host itself, as in ".bank.example". */
  domain?: string;
  /** An ISO time; without it the cookie is gone with the app. */
  expires?: string;
}
