import { type Id, isObject, type JsonObject, Real } from './json';
import { ZelvoModelDataParseUtil as parse } from './ZelvoModelDataParseUtil';

/**
 * The type of a field in a record. A lenient record converts any value to this type. A strict record accepts a missing
 * value, but rejects the whole response if the value has another type.
 */
export interface Kind<Lenient, Strict = Lenient | undefined> {
  lenient(value: unknown, key: string): Lenient;
  strict(value: unknown, key: string): Strict;
  /** Converts the field's value for `toJson`. By default, the value is written as it is. */
  write?(value: unknown): unknown;
  /** When `toJson` leaves out the field: always, or only if a strict record has no value for it. */
  unwritten?: 'always' | 'absent';
}

/** The class of a record. It can also be the type of a field in another record. */
export interface RecordClass<Fields> extends AnyKind {
  /** Creates a record from the values in `json`. Without `json`, the record is empty. */
  new (json?: { [Key in keyof Fields]?: unknown }): Fields & BaseModel;
  fromJson<T>(this: Constructor<T>, json: unknown): T;
  isStrict: boolean;
}

/** The part of a record's class that is needed to read a `T` from a response. */
export type ModelOf<T> = Constructor<T> & Pick<RecordClass<unknown>, 'fromJson' | 'isStrict'>;

export interface BaseModel {
  toJson(): JsonObject;
}

// biome-ignore lint/suspicious/noExplicitAny: a field can have any type
type AnyKind = Kind<any, any>;
// biome-ignore lint/suspicious/noExplicitAny: each record has its own keys
type Constructor<T> = new (json?: any) => T;
type Table = Record<string, AnyKind>;
type LenientField<K> =
  K extends Constructor<infer T> ? T | undefined : K extends Kind<infer T, unknown> ? T : never;
type StrictField<K> =
  K extends Constructor<infer T> ? T | undefined : K extends Kind<unknown, infer T> ? T : never;

/**
 * Creates the class of a lenient record. The record converts each value to the type of its field. A value that can't be
 * converted becomes the empty value of that type, such as 0. If the data isn't an object, the record is empty. With
 * `onlyObjects`, such data causes an error instead.
 */
export const lenientRecord = <T extends Table>(table: T, { onlyObjects = false } = {}) =>
  recordClass(table, 'lenient', onlyObjects) as unknown as RecordClass<{
    [Key in keyof T]: LenientField<T[Key]>;
  }>;

/** Creates the class of a strict record. Values can be missing, but a value of the wrong type causes an error. */
export const strictRecord = <T extends Table>(table: T) =>
  recordClass(table, 'strict', true) as unknown as RecordClass<{ [Key in keyof T]: StrictField<T[Key]> }>;

function recordClass(table: Table, reading: 'lenient' | 'strict', onlyObjects: boolean) {
  return class Model {
    static unwritten = 'absent';
    static isStrict = reading === 'strict';
    [key: string]: unknown;

    constructor(json: JsonObject = {}) {
      for (const key in table) this[key] = table[key]![reading](json[key], key);
    }

    static fromJson(json: unknown) {
      if (!isObject(json) && onlyObjects) unreadable('data');
      return new this(isObject(json) ? json : {});
    }

    static lenient(value: unknown) {
      return isObject(value) ? new this(value) : undefined;
    }

    static strict(value: unknown, key: string) {
      return value == null ? undefined : isObject(value) ? new this(value) : unreadable(key);
    }

    toJson() {
      const json: JsonObject = {};
      for (const key in table) {
        const { write = written, unwritten } = table[key]!;
        const absent = this[key] === undefined && reading === 'strict';
        if (unwritten !== 'always' && !(unwritten && absent)) json[key] = write(this[key]);
      }
      return json;
    }
  };
}

/** Converts the entries of a list to records and skips null entries. If `data` isn't a list, returns an empty list. */
export const recordsIn = <T>(data: unknown, model: ModelOf<T>): T[] =>
  Array.isArray(data) ? data.filter((one) => one !== null).map((one) => model.fromJson(one)) : [];

function written(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(written);
  return (value as BaseModel | undefined)?.toJson?.() ?? value ?? null;
}

function unreadable(key: string): never {
  throw new TypeError(`"${key}" holds another kind of value than agreed`);
}

/** Creates a `strict` function that accepts missing values, and checks all others with `is` before converting them. */
const orAbsent =
  <T>(is: (value: unknown) => boolean, read: (value: unknown) => T) =>
  (value: unknown, key: string) =>
    value === null || value === undefined ? undefined : is(value) ? read(value) : unreadable(key);

const isText = (value: unknown) => typeof value === 'string';
const isTruth = (value: unknown) => typeof value === 'boolean';
const isWhole = (value: unknown) => Number.isInteger(value) || typeof value === 'bigint';
const isNumber = (value: unknown) => typeof value === 'number' || value instanceof Real;

export const text: Kind<string> = { lenient: parse.parseString, strict: orAbsent(isText, String) };
export const truth: Kind<boolean> = { lenient: parse.parseBool, strict: orAbsent(isTruth, Boolean) };
export const int: Kind<number> = { lenient: parse.parseInt, strict: orAbsent(isWhole, parse.parseInt) };
/** An id. Unlike `int`, this type keeps all digits of a long number. */
export const id: Kind<Id> = { lenient: parse.parseId, strict: orAbsent(isWhole, parse.parseId) };
export const real: Kind<number> = {
  lenient: parse.parseDouble,
  strict: orAbsent(isNumber, parse.parseDouble),
  write: (value) => (Number.isInteger(value) ? new Real(value) : (value ?? null)),
};

/** A whole number that the mall sends as a string. */
export const numberText: Kind<number> = {
  lenient: parse.parseInt,
  strict: (value, key) =>
    value == null
      ? undefined
      : isText(value) && /^\s*-?\d+\s*$/.test(value as string)
        ? Number(value)
        : unreadable(key),
};

/** Any value, without conversion. */
export const raw: Kind<unknown, unknown> = { lenient: (value) => value, strict: (value) => value };

/** Any value, converted to text. */
export const anyText: Kind<string> = {
  lenient: parse.parseString,
  strict: (value) => (value == null ? undefined : isText(value) ? String(value) : parse.parseString(value)),
};

/** Any value, converted to text. A missing value becomes an empty string. */
export const textOrEmpty: Kind<string, string> = { ...anyText, strict: anyText.lenient };

const isRecord = (kind: AnyKind): kind is RecordClass<unknown> => 'fromJson' in kind;

type AbsentOr<T> = T | undefined;

/**
 * A list of records or other values. In a lenient record, null entries become undefined. In a strict record, they cause
 * an error.
 */
export const list = <K extends AnyKind>(
  item: K,
): Kind<AbsentOr<LenientField<K>>[], AbsentOr<NonNullable<StrictField<K>>[]>> => ({
  lenient(value, key) {
    if (!Array.isArray(value)) return [];
    const read = isRecord(item) ? (element: unknown) => item.fromJson(element) : item.lenient;
    return value.map((element) => (element === null ? undefined : read(element, key)));
  },
  strict(value, key) {
    if (value === null || value === undefined) return undefined;
    if (!Array.isArray(value)) unreadable(key);
    return value.map((element) => item.strict(element, key) ?? unreadable(key));
  },
  unwritten: 'absent',
});

/**
 * A list of records in a lenient record. Unlike `list`, it is undefined if the mall sends no list, and causes an error
 * if an entry is neither an object nor null.
 */
export const objects = <T>(item: Constructor<T> & AnyKind): Kind<AbsentOr<AbsentOr<T>[]>> => ({
  ...list(item),
  lenient: (value, key) =>
    Array.isArray(value) ? value.map((element) => item.strict(element, key)) : undefined,
});

/** A field that a strict record needs. If its value is missing, the whole response is rejected. */
export const required = <K extends AnyKind>(kind: K): Kind<LenientField<K>, NonNullable<StrictField<K>>> => ({
  ...unbound(kind),
  strict: (value, key) => kind.strict(value, key) ?? unreadable(key),
});

/** A field that is read from the response, but left out by `toJson`. */
export const readOnly = <K extends AnyKind>(kind: K): Kind<LenientField<K>, StrictField<K>> => ({
  ...unbound(kind),
  unwritten: 'always',
});

const unbound = (kind: AnyKind): AnyKind => ({
  lenient: (value, key) => kind.lenient(value, key),
  strict: (value, key) => kind.strict(value, key),
  write: kind.write,
  unwritten: kind.unwritten,
});

type Words<Text, Found = never> = Text extends `${infer Word} ${infer Rest}`
  ? Words<Rest, Found | Word>
  : Found | Text;

/** Declares several keys of the same type: `...keys(text, 'shop_name shop_title')`. */
export const keys = <K, const Names extends string>(kind: K, names: Names) =>
  Object.fromEntries(names.split(' ').map((name) => [name, kind])) as { [Name in Words<Names> & string]: K };
