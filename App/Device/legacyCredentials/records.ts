export interface LegacyCredentials {
  username: string;
  password: string;
}
