declare module 'xdate';
