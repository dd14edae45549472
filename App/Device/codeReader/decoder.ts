// Empty on phones: their camera decodes codes. Browsers use `decoder.web.ts`.
export {};
