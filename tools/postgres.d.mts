/**
 * Types for the tests' throwaway database: a folder found here, unless null, goes to
 * `withPostgres`.
 */
export function postgresPrograms(): string | null;
export function withPostgres<T>(programs: string, fn: (address: string) => T | Promise<T>): Promise<T>;
