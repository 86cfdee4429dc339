export * as R from './pictures';
