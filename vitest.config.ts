import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,protocol,server,content,tests,tools}/**/*.test.ts'],
    testTimeout: 20_000,
    hookTimeout: 60_000,
  },
});
