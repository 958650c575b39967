import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,protocol,server,content,tests,tools}/**/*.test.ts'],
    // Only for what never ends: on a busy machine everything takes its time.
    testTimeout: 120_000,
    hookTimeout: 300_000,
  },
});
