// The browser brings its own `crypto`.
export {};
