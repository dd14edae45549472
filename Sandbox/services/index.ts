import type { Module } from '../bank';

/** What the bank can do, by area. */
export const services: Module[] = [];
