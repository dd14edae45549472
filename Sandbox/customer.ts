/** Someone who can log in. */
export interface Customer {
  username: string;
  password: string;
  customerIdentifier: string;
  agreement: string;
  ndg: string;
}
