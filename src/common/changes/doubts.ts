import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { preferences } from '@/platform/preferences';
import { type EventClass, isSameEvent } from '@/toolkit/EventBus';

interface Doubt {
  thing: object;
  user: number;
  since: number;
  /** What the phone keeps of it. */
  note?: string;
}

/** What was sent without an answer, and for whom, until a page has shown what became of it. */
const unsure = new Set<Doubt>();

const place = 'unsure';
/** So long (ms) the phone keeps it. */
const memory = 86_400_000;

/** Under which name the phone keeps doubts of such things, if it does. */
const nameOf = (type: object) => (type as { kept?: string }).kept;

/** A number that tells logins apart without holding one. */
const markOf = (token: string) =>
  [...token].reduce((mark, letter) => (mark * 31 + letter.charCodeAt(0)) | 0, 0);

/** What is being sent. The app may close the module before the answer comes, and open it anew. */
export function remember(thing: object, token: string): Doubt {
  const name = nameOf(thing.constructor);
  const user = markOf(token);
  const note = name && [name, user, Date.now(), ...Object.values(thing)].join('\n');
  if (note) preferences.write(place, [...preferences.read(place).slice(-9), note]);
  return { thing, user, since: performance.now(), note };
}

/** No answer came, so nobody knows what became of it. */
export function doubt(sent: Doubt) {
  sent.since = performance.now();
  unsure.add(sent);
}

export function forget(sent: Doubt) {
  unsure.delete(sent);
  if (!sent.note) return;
  const others = preferences.read(place).filter((note) => note !== sent.note);
  preferences.write(place, others);
}

const recalled = new Set<object>();

/** Takes up what the module was closed with. */
export function recall(type: EventClass<object>) {
  if (!nameOf(type) || recalled.has(type)) return;
  recalled.add(type);
  for (const note of preferences.read(place)) {
    const [name, user, time, ...values] = note.split('\n');
    if (name !== nameOf(type) || !(Date.now() - Number(time) < memory)) continue;
    const thing = Reflect.construct(
      type,
      values.map((value) => value || undefined),
    );
    // Older than whatever is asked for here.
    unsure.add({ thing, user: Number(user), since: 1, note });
  }
}

const isTheirs = ({ user }: Doubt) => user === markOf(ZelvoBaseApp.getToken());

export function isUnsure(thing: object) {
  recall(thing.constructor as unknown as EventClass<object>);
  return [...unsure].some((one) => isTheirs(one) && isSameEvent(one.thing, thing));
}

/** A page has shown this user what became of these, as it was at that time. */
export function endDoubts(isShown: (thing: object) => boolean, time: number) {
  for (const one of unsure) if (one.since <= time && isTheirs(one) && isShown(one.thing)) forget(one);
}
